import type { ActionOverlayProps as FrameworkProps } from "@framework";
import type { PresenterAndView } from "@ui/Binding/Presenter";

/** A page with texts, a picture or a view, up to two buttons and a link. */
export type ActionOverlayProps = Omit<FrameworkProps, "mode"> & {
  /** What is in the middle of the page. */
  mode?: "hidden" | "welcome" | "success" | "failure" | "info" | "custom-image" | "custom-view";
  presenterAndView?: PresenterAndView | null;
  /** Without it, the back key does nothing: the page has to be answered. */
  onBackKey?(): void;
};
