import type { ActionOverlayProps as FrameworkProps } from "@framework";
import type { PresenterAndView } from "@ui/Binding/Presenter";

/** A full page with texts, a picture or a view, up to two buttons and a link. */
export type ActionOverlayProps = Omit<FrameworkProps, "mode"> & {
  /** What the middle of the page shows. */
  mode?: "hidden" | "welcome" | "success" | "failure" | "info" | "custom-image" | "custom-view";
  presenterAndView?: PresenterAndView | null;
};
