import {
  ActivityTypeConsts,
  type ActivityTypeName,
  type AppImpl,
  activityTypeOf,
  type FeedDocument,
  type StringTable,
} from "@framework";
import type { ActivityAssets, MapType } from "@ui/ActivityFeature";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { LineOptions } from "@ui/FeatureComponent";
import { BaseActivityFeature } from "../Common/BaseActivityFeature";
import { ActivityLinePresenter } from "../Common/Line/ActivityLinePresenter";
import { ActivityLineView } from "../Common/Line/ActivityLineView";
import { type SportPictures, sportPictures } from "./sportPictures";

/** A sport's name and pictures, and the activity types that belong to it. */
export type SportSpec = {
  identifier: string;
  types: ActivityTypeName[];
  nameId: keyof StringTable;
  pictures: SportPictures;
};

class SportFeature extends BaseActivityFeature {
  private readonly assets: ActivityAssets;

  constructor(app: AppImpl, spec: SportSpec) {
    super({
      app,
      identifier: spec.identifier,
      id: spec.types.map((name) => ActivityTypeConsts[name].activityId),
    });
    this.assets = { name: app.strings()[spec.nameId], ...sportPictures(spec.pictures) };
  }

  getAssets() {
    return this.assets;
  }

  override getMapTypes(): MapType[] {
    if (!activityTypeOf(this.getActivityIds()[0]).isOnSnow) return super.getMapTypes();
    return this.getApp().getPlatform() === "ios" ? ["satellite", "standard"] : ["terrain", "satellite"];
  }

  newLineForActivityDocument(document: FeedDocument, featureOptions: LineOptions) {
    if (!this.doesDocumentTypeMatch(document)) return undefined;
    const { assets } = this;
    const presenter = new ActivityLinePresenter({
      app: this.getApp(),
      activityRecord: document.data,
      title: assets.name,
      assets,
      documentOptions: document.options,
      featureOptions,
    });
    return presenterAndView(presenter, ActivityLineView);
  }
}

export const sportFeature =
  (spec: SportSpec) =>
  ({ app }: { app: AppImpl }) =>
    new SportFeature(app, spec);
