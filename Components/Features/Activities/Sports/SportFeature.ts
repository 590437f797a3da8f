/*
 * Turns a description of a sport into an activity feature that gives its name, pictures, map types
 * and line in the list. One feature can serve several activity types, whose ids go to the base
 * class. `sportFeature` takes the description first and the app later, so the sports can be listed
 * before an app exists.
 */
import {
  ActivityTypeConsts,
  type AppImpl,
  activityTypeOf,
  type FeedDocument,
  type SportName,
  type StringTable,
} from "@framework";
import type { ActivityAssets, MapType } from "@ui/ActivityFeature";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { LineOptions } from "@ui/FeatureComponent";
import { BaseActivityFeature } from "../Common/BaseActivityFeature";
import { ActivityLinePresenter } from "../Common/Line/ActivityLinePresenter";
import { ActivityLineView } from "../Common/Line/ActivityLineView";
import { type SportPictures, sportPictures } from "./sportPictures";

/** A sport's name and pictures. */
export type SportSpec = {
  identifier: string;
  nameId: keyof StringTable;
  pictures: SportPictures;
};

class SportFeature extends BaseActivityFeature {
  private readonly assets: ActivityAssets;

  constructor(app: AppImpl, spec: SportSpec, types: SportName[]) {
    super({
      app,
      identifier: spec.identifier,
      id: types.map((name) => ActivityTypeConsts[name].activityId),
    });
    // Built once per feature, so the name stays in the language that `strings` gave at
    // construction.
    this.assets = { name: app.strings()[spec.nameId], ...sportPictures(spec.pictures) };
  }

  getAssets() {
    return this.assets;
  }

  override getMapTypes(): MapType[] {
    // The first id decides for the whole feature, so types that share a sport should agree on
    // snow.
    if (!activityTypeOf(this.getActivityIds()[0]).isOnSnow) return super.getMapTypes();
    return this.getApp().getPlatform() === "ios" ? ["satellite", "standard"] : ["terrain", "satellite"];
  }

  newLineForActivityDocument(document: FeedDocument, featureOptions: LineOptions) {
    // A document of another type gets no line from this feature.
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
  (spec: SportSpec, types: SportName[]) =>
  ({ app }: { app: AppImpl }) =>
    new SportFeature(app, spec, types);
