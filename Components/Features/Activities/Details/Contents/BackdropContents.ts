/*
 * Gathers the props for the upper part of the details page, which shows a map, a graph or neither.
 * It combines the page's content with the user's choices, and asks the route's map access where
 * box and path belong. Costly parts go through `remember`, so a move of the lens does not compute
 * them again.
 */
import type { RouteMapAccess } from "@features/Activities/Common/RouteMap/RouteMapAccess";
import type { ActivityDetails, AppImpl, BoundingBox, Pause, TableMetric } from "@framework";
import type { ActivityFeature, MapType } from "@ui/ActivityFeature";
import type { PageChoices } from "../PageChoices";
import type { BackdropProps } from "../PageViewProps";
import { detailsPictures } from "../Pictures/detailsPictures";
import type { StoredActivity } from "../StoredActivity";
import type { PageContent } from "./PageContents";
import { type GraphPair, getSecondaryGraph, type PageGraphs } from "./pageGraphs";
import { getOverlayGraphs, getRowIndex, getSplitBounds, type SplitBounds } from "./pageSplits";
import { remember } from "./remember";

type Given = {
  stored: StoredActivity;
  content: PageContent;
  choices: PageChoices;
  feature: ActivityFeature | undefined;
  hero: GraphPair | null;
};

export function getMapType(feature: ActivityFeature | undefined, chosen: MapType | null): MapType {
  // Without a feature only "standard" is on offer. A chosen type that this activity does not offer
  // gives way to the first one.
  const types = feature?.getMapTypes() ?? ["standard"];
  return chosen && types.includes(chosen) ? chosen : types[0];
}

/**
 * The start is excluded and the end included: a pause that starts at 100 and lasts 20 covers 101
 * to 120.
 */
const isPausedAt = (pauses: Pause[], time: number | null) =>
  time !== null && pauses.some(([start, duration]) => start < time && time <= start + duration);

export class BackdropContents {
  constructor(
    private readonly app: AppImpl,
    private readonly access: RouteMapAccess,
  ) {}

  get({ stored, content, choices, feature, hero }: Given) {
    const { access } = this;
    // `lensTime` can lie beyond the end of the path, so the marker is held at the last point: 250
    // on a path of 200 points becomes 199.
    const { split, lensTime } = choices;
    // -1 stands for no row, as 0 would be the first one.
    const row = split === null ? -1 : getRowIndex(content.splits, split);
    const assets = feature?.getAssets();
    // Serves twice: as the highlight in the overlay graph and, for a workout, as the step whose
    // graph is wanted.
    const bounds = this.getBounds(content.splits, content.path, split);
    return {
      heroMode: this.getHeroMode(Boolean(hero) || stored.areDetailsLoading),
      heroGraphMetrics: hero,
      isLoadingTimeSeries: stored.areDetailsLoading,
      fullscreenGraphMetrics: choices.fullScreenGraph,
      fullscreenAvailableGraphMetrics: content.graphs.fullScreen,
      fullscreenAutoPauseSegments: content.autoPauses,
      mapBoundingBox: this.getBox(access.state, stored.activity.bounding_box),
      mapPath: content.path,
      mapMarkedPath: this.getMarkedPath(choices.hole, feature, stored.details),
      mapPins: this.getPins(feature, stored.details),
      mapPositionMarkerX: lensTime === null ? null : Math.min(lensTime, content.path.length - 1),
      mapPositionMarkerIcon: isPausedAt(content.autoPauses, lensTime)
        ? detailsPictures.ic_autopause_white
        : assets?.mapMarkerIcon,
      mapType: getMapType(feature, choices.mapType),
      mapSource: access.source,
      splitRanges: content.splits,
      numberedSplits: choices.page === "splits" && content.splitTable?.type !== "runs",
      splitColorIndex: choices.splitColor,
      selectedSplit: split,
      overlayGraphMetrics: this.getOverlay(
        stored,
        content.graphs,
        content.splitTable,
        choices.column,
        row,
        content.workout ? bounds : null,
      ),
      overlayGraphHighlight: bounds,
    } satisfies Partial<BackdropProps>;
  }

  private getHeroMode(hasGraph: boolean): BackdropProps["heroMode"] {
    const { state } = this.access;
    // A map wins over a graph. While the map is undetermined, or the caller reports details that
    // are still loading, the mode is "graph", so "empty" appears only when neither can be expected
    // any more.
    if (state === "ready") return "map";
    return hasGraph || state === "undetermined" ? "graph" : "empty";
  }

  private readonly getBounds = remember(getSplitBounds);

  /**
   * The state is an argument although `access` holds it, because `access` changes in place and the
   * remembered result would not notice. The box is placed only once the state is "ready", when the
   * shift for the region is known.
   */
  private readonly getBox = remember((state: RouteMapAccess["state"], box: BoundingBox | undefined) =>
    state === "ready" && box ? this.access.placeBox(box) : undefined,
  );

  private readonly getPins = remember((feature?: ActivityFeature, details?: ActivityDetails | null) =>
    feature?.getMapPins?.(details?.hole),
  );

  /**
   * With no hole chosen nothing is marked. Hole 0 is a valid choice, hence the comparison with
   * null.
   */
  private readonly getMarkedPath = remember(
    (hole: number | null, feature?: ActivityFeature, details?: ActivityDetails | null) =>
      hole === null ? undefined : feature?.getMapMarkedPath?.(details?.hole, hole),
  );

  /**
   * The function that finds the second graph is made in here, from the same arguments, so that the
   * result depends on nothing the remembered call does not see.
   */
  private readonly getOverlay = remember(
    (
      { activity, workout }: StoredActivity,
      graphs: PageGraphs,
      table: TableMetric | undefined,
      column: number,
      row: number,
      step: SplitBounds | null,
    ) =>
      getOverlayGraphs(this.app, { graphs, table, column, row, step }, (primary) =>
        getSecondaryGraph(graphs, activity, workout, primary),
      ),
  );
}
