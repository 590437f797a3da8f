import type { ActivityRecord, AppImpl, GraphType, Picture, SplitMetric } from "@framework";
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
};

export type MapType = "standard" | "satellite" | "terrain";

/** A feature of one sport. */
export interface ActivityFeature extends FeatureComponent {
  /** The first stands for the sport wherever one is needed. */
  getActivityIds(): number[];
  getActivityGroup(): string;
  /** The sport's name on the web service. */
  getActivityFullType(): string;
  matchesActivityRecord(activity: ActivityRecord): boolean;
  getAssets(): ActivityAssets;
  getStatsMetrics(): GraphType[];
  getSplitMetrics(): SplitMetric[];
  /** The first is what a map starts with. */
  getMapTypes(): MapType[];
}

export const findActivityFeature = (app: AppImpl, activityTypeId: number) =>
  app.getFirstFeatureByOptions({ activityTypeId }) as ActivityFeature | undefined;
