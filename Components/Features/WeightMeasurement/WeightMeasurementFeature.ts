/*
 * Supplies the lines for measurements that contain a weight, and nothing else: it has no routes,
 * traits or details page. newLine and getLineHeight share one test, so a document gets a height
 * exactly when it gets a line.
 */
import { BaseComponent, type ComponentParts, type FeedDocument } from "@framework";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { FeatureComponent, FeatureLine } from "@ui/FeatureComponent";
import { WeightLinePresenter } from "./WeightLinePresenter";
import { WeightLineView } from "./WeightLineView";

/**
 * Null and undefined both mean that no weight was recorded, while 0 would still count as a
 * weighing.
 */
const isWeighing = (document: FeedDocument) =>
  document.type === "sport_measurement" && document.data.weight_kg != null;

/** The lines for weighings. */
export class WeightMeasurementFeature extends BaseComponent implements FeatureComponent {
  routes() {
    return {};
  }

  traits() {
    return [];
  }

  match() {
    return false;
  }

  newLine(document: FeedDocument): FeatureLine | null {
    // The type is repeated because isWeighing returns a plain boolean, which does not narrow the
    // document.
    if (document.type !== "sport_measurement" || !isWeighing(document)) return null;
    const { data: measurement, options } = document;
    const presenter = new WeightLinePresenter({
      app: this.getApp(),
      measurement,
      highlighted: options?.highlighted,
    });
    return { ui: presenterAndView(presenter, WeightLineView), hasDetails: false, testId: "" };
  }

  getLineHeight(document: FeedDocument) {
    // Undefined, not 0, stands for a document without a line here.
    return isWeighing(document) ? WeightLineView.fixedHeight : undefined;
  }

  openDetailsPage() {
    return false;
  }
}

export const newWeightMeasurementFeature = ({ app }: Pick<ComponentParts, "app">) =>
  new WeightMeasurementFeature({ app, identifier: "weightmeasurementfeature" });
