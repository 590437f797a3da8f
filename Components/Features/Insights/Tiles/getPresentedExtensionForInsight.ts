import type { AppImpl, Insight } from "@framework";
import type { PresenterAndView } from "@ui/Binding/Presenter";

/** What stands below an insight's sentence. */
export function getPresentedExtensionForInsight(
  _app: AppImpl,
  _insight: Insight,
): PresenterAndView | undefined {
  return undefined;
}
