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
  /** Of a personal best, by its place. */
  goldIcon?: Picture;
  silverIcon?: Picture;
  bronzeIcon?: Picture;
  /** Of the selected place on a map. */
  mapMarkerIcon?: Picture;
  /** Stands where there is neither a map nor a graph. */
  placeholder?: Picture;
};

export type MapType = "standard" | "satellite" | "terrain";

/** A feature of one sport. */
export interface ActivityFeature extends FeatureComponent {
  /** The first stands for the sport wherever one is needed. */
  getActivityIds(): number[];
  matchesActivityRecord(activity: ActivityRecord): boolean;
  getAssets(): ActivityAssets;
  getStatsMetrics(): GraphType[];
  getSplitMetrics(): SplitMetric[];
  /** The first is what a map starts with. */
  getMapTypes(): MapType[];
  /** Only golf has these five. */
  getMapPins?(holes: GolfHole[] | null | undefined): MapPin[];
  getMapMarkedPath?(holes: GolfHole[] | null | undefined, holeNumber: number): MapPin[];
  availableSummaryTableMetrics?(activity: ActivityRecord, details?: ActivityDetails | null): TableContent[];
  availableUltimateRoundSummaryTableMetrics?(round: UltimateRound): TableContent[];
  /** A round of the first golf watch, which knew no courses. */
  isActivityComingFromFairlo1?(activity: ActivityRecord): boolean;
}

export const findActivityFeature = (app: AppImpl, activityTypeId: number) =>
  app.getFirstFeatureByOptions({ activityTypeId }) as ActivityFeature | undefined;
