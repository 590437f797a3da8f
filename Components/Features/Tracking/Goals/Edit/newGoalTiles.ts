/*
 * Builds the tiles from which a metric or a sport is chosen for a goal. One generic function turns
 * a lookup of name and pictures into a builder of tiles, and the two exports differ only in the
 * lookup they pass.
 */
import type { AppImpl, TrackingType } from "@framework";
import type { ActivityIcons } from "@ui/Controls/Activities/KinetraActivityTypeView";
import type { TypeTile } from "@ui/Controls/Activities/TypeTiles";
import { pictures } from "@ui/Pictures/pictures";
import { TrackingGoalUtility } from "../TrackingGoalUtility";

const everySport: ActivityIcons = {
  lightIcon: pictures.ic_all_activities_gray24,
  darkIcon: pictures.ic_all_activities_dark_gray24,
};

function findMetric(app: AppImpl, type: TrackingType) {
  // The number of activities gets its label and icon here and does not go through the metrics.
  if (type === "activities_sum")
    return { name: app.strings().home_page__activities_label, assets: everySport };
  const metric = app.getMetrics().getMetricForTrackingType(type);
  return (
    metric && {
      name: metric.getName(),
      assets: { lightIcon: metric.getIcon({ theme: "light" }), darkIcon: metric.getIcon({ theme: "dark" }) },
    }
  );
}

function findActivity(app: AppImpl, type: string) {
  if (type === "all") return { name: app.strings().filter_all, assets: everySport };
  const assets = TrackingGoalUtility.getAssetsFromActivityType(app, Number(type));
  return assets && { name: assets.name, assets };
}

const newTiles =
  <Type extends string>(
    find: (app: AppImpl, type: Type) => Pick<TypeTile<Type>, "name" | "assets"> | undefined,
  ) =>
  (app: AppImpl, types: Type[], current: Type): TypeTile<Type>[] =>
    types.flatMap((type) => {
      // An empty array makes flatMap drop the type, so there can be fewer tiles than types. Tiles
      // that remain keep the order given.
      const found = find(app, type);
      return found ? { ...found, type, selected: type === current } : [];
    });

export const newMetricTiles = newTiles(findMetric);
export const newActivityTiles = newTiles(findActivity);
