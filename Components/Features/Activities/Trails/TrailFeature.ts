/*
 * Shows saved trails in lists and opens their details, reusing the line and pictures of the
 * sports. Unlike a sport, it goes by the document type "trail" in both `newLine` and
 * `openDetailsPage`, and leaves other documents alone.
 */
import { ActivityTypeConsts, type AppImpl, type FeedDocument } from "@framework";
import path from "@phosphor-icons/core/assets/regular/path.svg?raw";
import type { ActivityAssets } from "@ui/ActivityFeature";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { FeatureLine } from "@ui/FeatureComponent";
import { getUi } from "@ui/getUi";
import { BaseActivityFeature } from "../Common/BaseActivityFeature";
import { ActivityLinePresenter } from "../Common/Line/ActivityLinePresenter";
import { ActivityLineView } from "../Common/Line/ActivityLineView";
import { sharePictures } from "../Common/SharePictures/sharePictures";
import { sportScenes } from "../Sports/Pictures/sportScenes";
import { sportPictures } from "../Sports/sportPictures";
import { trailRoutes } from "./trailRoutes";

/** Trails are routes that the user keeps in the account, to follow them with the watch. */
export class TrailFeature extends BaseActivityFeature {
  private readonly assets: ActivityAssets;

  constructor(app: AppImpl) {
    super({
      app,
      identifier: "trailfeature",
      id: ActivityTypeConsts.trails.activityId,
    });
    // Borrows the hiking scene and asks for no medals or map marker, so those icons are absent.
    this.assets = {
      name: app.strings().trail_title,
      ...sportPictures({ drawing: path, placeholder: sportScenes.hike, share: sharePictures.outdoors }),
    };
  }

  override routes() {
    return trailRoutes;
  }

  /** Without the trait "activity": a trail is no sport, and must not appear where the user chooses one. */
  override traits() {
    return [];
  }

  getAssets() {
    return this.assets;
  }

  /**
   * Trails get their line from `newLine` instead, so there is nothing to give here.
   */
  newLineForActivityDocument() {
    return undefined;
  }

  override newLine(document: FeedDocument): FeatureLine | null {
    // Besides turning other documents away, this check narrows the type, so that `data` below is a
    // trail's.
    if (document.type !== "trail") return null;
    const { data, options } = document;
    // The document's options are spread first, so the trace is shown and the arrow hidden whatever
    // they say. Distance is the only metric asked for.
    const presenter = new ActivityLinePresenter({
      app: this.getApp(),
      activityRecord: data,
      title: "",
      assets: this.assets,
      documentOptions: { ...options, showTrace: true, showArrow: false },
      featureOptions: { metricTypes: ["trail_distance"] },
    });
    return { ui: presenterAndView(presenter, ActivityLineView), hasDetails: true, testId: "Trail Line" };
  }

  override openDetailsPage(document: FeedDocument) {
    // False reports that no screen was opened; true is returned only after the details screen has
    // been started.
    if (document.type !== "trail") return false;
    const { name, lightIcon } = this.assets;
    getUi(this.getApp()).startScreen("TrailsDetailView", { document, title: name, iconAsset: lightIcon });
    return true;
  }
}

export const newTrailFeature = ({ app }: { app: AppImpl }) => new TrailFeature(app);
