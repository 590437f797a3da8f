/*
 * Plugs golf into the app's activity features: its routes, pictures, map types, map pins, feed
 * lines and summary tables. The assets are built once in the constructor and shared by the feed
 * lines, the titles and getAssets. Maps and tables are worked out by the functions in Round, to
 * which this class only passes the app and the data.
 */
import {
  type ActivityDetails,
  type ActivityRecord,
  ActivityTypeConsts,
  type AppImpl,
  type FeedDocument,
  type MetricType,
  type UltimateRound,
} from "@framework";
import golf from "@phosphor-icons/core/assets/regular/golf.svg?raw";
import type { ActivityAssets, MapType } from "@ui/ActivityFeature";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { LineOptions } from "@ui/FeatureComponent";
import { Theme } from "@ui/Theme/Theme";
import { BaseActivityFeature } from "../Common/BaseActivityFeature";
import { ActivityLinePresenter } from "../Common/Line/ActivityLinePresenter";
import { ActivityLineView } from "../Common/Line/ActivityLineView";
import { sharePictures } from "../Common/SharePictures/sharePictures";
import { medal, sportPictures } from "../Sports/sportPictures";
import { golfRoutes } from "./golfRoutes";
import { golfPictures } from "./Pictures/golfPictures";
import { getMapMarkedPath, getMapPins } from "./Round/golfMap";
import { newRoundTables, newUltimateRoundTables } from "./Round/golfTables";

export class GolfFeature extends BaseActivityFeature {
  readonly getMapPins = getMapPins;
  readonly getMapMarkedPath = getMapMarkedPath;
  /**
   * Read by the base class, not in this one.
   */
  protected override readonly cardOptions = { useGolfMetrics: true };
  private readonly assets: ActivityAssets;

  /**
   * The assets can only be set after super, since "this" doesn't exist before. The name is read
   * from the strings here and isn't looked up again later.
   */
  constructor(app: AppImpl) {
    super({
      app,
      identifier: "golffeature",
      id: ActivityTypeConsts.golf.activityId,
    });
    this.assets = {
      name: app.strings().activity_golf,
      ...sportPictures({ drawing: golf, placeholder: golfPictures.golf, share: sharePictures.golf }),
      goldIcon: medal(golf, Theme.colors.medalColors.gold),
    };
  }

  override routes() {
    // The inherited routes are spread last, so they win if a golf route has the same key.
    return { ...golfRoutes, ...super.routes() };
  }

  /**
   * The calls aren't awaited: start returns before the connectors have answered, and no connector
   * waits for another.
   */
  override start() {
    for (const connector of this.getApp().getConnectors())
      void connector.setGolfWatchesConnectionEnabled(true);
  }

  getAssets() {
    return this.assets;
  }

  override getMapTypes(): MapType[] {
    return ["satellite", "standard"];
  }

  /**
   * Returns undefined for documents of another type, so the caller has to expect that there is no
   * line.
   */
  newLineForActivityDocument(document: FeedDocument, featureOptions: LineOptions) {
    if (!this.doesDocumentTypeMatch(document)) return undefined;
    const { data, options } = document;
    // A document with showGirMetric gets that single metric in place of par and score.
    const metricTypes: MetricType[] = options?.showGirMetric ? ["golf_gir"] : ["golf_par", "golf_score"];
    // metricTypes comes after the spread and therefore replaces metric types that the caller put
    // into featureOptions.
    const presenter = new ActivityLinePresenter({
      app: this.getApp(),
      activityRecord: data,
      title: this.getTitle(data),
      assets: this.assets,
      documentOptions: options,
      featureOptions: { ...featureOptions, metricTypes },
    });
    return presenterAndView(presenter, ActivityLineView);
  }

  /**
   * The details may be missing, for instance before they are loaded; the result is then an empty
   * list.
   */
  availableSummaryTableMetrics(activity: ActivityRecord, details?: ActivityDetails | null) {
    return newRoundTables(this.getApp(), activity, details);
  }

  availableUltimateRoundSummaryTableMetrics(round: UltimateRound) {
    return newUltimateRoundTables(this.getApp(), round);
  }

  /**
   * Judged only by the absence of course_par. A par of null or 0 counts as present and gives
   * false.
   */
  isActivityComingFromFairlo1({ course_par }: ActivityRecord) {
    return course_par === undefined;
  }

  /**
   * An empty course name also falls back to the name of the sport, because of "||".
   */
  protected override getTitle({ course_name }: ActivityRecord) {
    return course_name || this.assets.name;
  }
}

export const newGolfFeature = ({ app }: { app: AppImpl }) => new GolfFeature(app);
