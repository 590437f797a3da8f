import type {
  ActivityDetails,
  ActivityRecord,
  AppImpl,
  GolfHole,
  GraphType,
  Picture,
  SplitMetric,
  UltimateRound,
} from "@framework";
import type { MapPin } from "./Controls/Maps/MapPin";
import type { TableContent } from "./Controls/Tables/KinetraTable";
import type { FeatureComponent } from "./FeatureComponent";

/** The name and the pictures of a sport. */
export type ActivityAssets = {
  name: string;
  whiteIcon: Picture;
  lightIcon: Picture;
  darkIcon: Picture;
  /** Medals for the first, second and third place. */
  goldIcon?: Picture;
  silverIcon?: Picture;
  bronzeIcon?: Picture;
  /** Marks the chosen position on a map. */
  mapMarkerIcon?: Picture;
  /** Shown if an activity has neither a map nor a graph. */
  placeholder?: Picture;
  /** The background of a shared picture, for each sport and for the first three places of a personal best. */
  defaultShareImage?: Picture;
  defaultShareCTAImage?: Picture[];
};

export type MapType = "standard" | "satellite" | "terrain";

/** A feature of one sport. */
export interface ActivityFeature extends FeatureComponent {
  /** The first one is used where only one is possible. */
  getActivityIds(): number[];
  matchesActivityRecord(activity: ActivityRecord): boolean;
  getAssets(): ActivityAssets;
  getStatsMetrics(): GraphType[];
  getSplitMetrics(): SplitMetric[];
  /** The first one is the default. */
  getMapTypes(): MapType[];
  /** Only golf has these five. */
  getMapPins?(holes: GolfHole[] | null | undefined): MapPin[];
  getMapMarkedPath?(holes: GolfHole[] | null | undefined, holeNumber: number): MapPin[];
  availableSummaryTableMetrics?(activity: ActivityRecord, details?: ActivityDetails | null): TableContent[];
  availableUltimateRoundSummaryTableMetrics?(round: UltimateRound): TableContent[];
  /** The first golf watch recorded rounds without a course. */
  isActivityComingFromFairlo1?(activity: ActivityRecord): boolean;
}

export const findActivityFeature = (app: AppImpl, activityTypeId: number) =>
  app.getFirstFeatureByOptions({ activityTypeId }) as ActivityFeature | undefined;
