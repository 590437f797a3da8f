import { PuttsPerHoleExtensionPresenter } from "@features/Activities/Golf/Putts/PuttsPerHoleExtensionPresenter";
import { PuttsPerHoleExtensionView } from "@features/Activities/Golf/Putts/PuttsPerHoleExtensionView";
import type { AppImpl, Insight } from "@framework";
import { type PresenterAndView, presenterAndView } from "@ui/Binding/Presenter";

/** An additional view below the text, if the insight has one. */
export const getPresentedExtensionForInsight = (
  app: AppImpl,
  insight: Insight,
): PresenterAndView | undefined =>
  insight.type === "golf-avg-putts-per-hole"
    ? presenterAndView(new PuttsPerHoleExtensionPresenter(app, insight), PuttsPerHoleExtensionView)
    : undefined;
