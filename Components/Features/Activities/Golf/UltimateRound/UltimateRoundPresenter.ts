/*
 * Feeds the activity details page with an ultimate round instead of a single activity. The
 * scorecard and its handlers are built once in the constructor; `presentedData` combines them with
 * the state that changes: full screen mode, map type and marked path. A handler changes that state
 * first and then calls `present`, without which the page would keep showing the old values. The
 * list of activities arrives after binding and serves to open the round behind a hole.
 */
import { isAboveZero } from "@features/Activities/Details/Contents/summaryValues";
import { FullScreen } from "@features/Activities/Details/FullScreen";
import { getToggleMapEntry, menuOf } from "@features/Activities/Details/Menu/pageMenu";
import type { PageViewProps } from "@features/Activities/Details/PageViewProps";
import {
  type ActivityRecord,
  ActivityTypeConsts,
  type AppImpl,
  newKinetraActivityDocument,
  type UltimateRound,
} from "@framework";
import { type ActivityFeature, findActivityFeature } from "@ui/ActivityFeature";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { MapPin } from "@ui/Controls/Maps/MapPin";
import { getUi } from "@ui/getUi";
import { getUltimateRoundScorecardData } from "../Round/ScorecardHole";
import { getShotPatternViewAndPresenter } from "../TeeShots/KinetraShotPatternPresenter";

/**
 * For handlers the page expects but that have nothing to do here.
 */
const ignore = () => {};

/** The page of a course's ultimate round: the best result on each hole, whenever it was played. */
export class UltimateRoundPresenter extends BasePresenter<PageViewProps> {
  private readonly round: UltimateRound;
  private readonly feature: ActivityFeature;
  private readonly fullScreen = new FullScreen();
  private readonly golf: NonNullable<PageViewProps["golf"]>;
  /**
   * Empty until the query answers. It is not shown, so new activities need no `present`.
   */
  private activities: ActivityRecord[] = [];
  private markedPath: MapPin[] = [];
  private mapType;

  constructor({ app, ultimateRound }: { app: AppImpl; ultimateRound: UltimateRound }) {
    super({ app });
    const feature = findActivityFeature(app, ActivityTypeConsts.golf.activityId);
    // Map types, assets and summary metrics come from the golf feature, so the page cannot be
    // built without it.
    if (!feature) throw new Error("UltimateRoundPresenter launched without Golf Feature");
    this.round = ultimateRound;
    this.feature = feature;
    // Starts with the first type the feature offers; `toggleMap` goes on from there.
    [this.mapType] = feature.getMapTypes();
    const scorecard = getUltimateRoundScorecardData(app, ultimateRound);
    // The handlers are declared further down, but as fields they are set right after `super`,
    // before this line runs. As arrow functions they keep `this` when the page calls them.
    this.golf = {
      golfScorecardDataSource: scorecard,
      isStableford: false,
      shotPattern: getShotPatternViewAndPresenter(app, scorecard),
      summaryTableMetrics: feature.availableUltimateRoundSummaryTableMetrics?.(ultimateRound),
      onChangeActiveHole: this.changeHole,
      onOpenRound: this.openRound,
    };
  }

  presentedData(): PageViewProps {
    const { app, round, feature, fullScreen, mapType, markedPath } = this;
    // Summary metrics that are not above zero are filtered out below, unless they may be negative.
    const strings = app.strings();
    const { lightIcon, placeholder } = feature.getAssets();
    return {
      strings,
      summary: {
        summaryTitle: round.courseName,
        summarySubtitle: strings.golf_ultimate_round_label,
        summaryIcon: lightIcon,
        summaryMetrics: app
          .getMetrics()
          .availableUltimateRoundSummaryMetrics(round)
          .filter(({ value, canBeNegative }) => canBeNegative || isAboveZero(value)),
        summaryFooterDetails: [],
        heroActivityMetric: null,
        isVantaroEnabled: false,
        ultimateRoundDescription: strings.golf_ultimate_round_page__ultimate_round_description,
      },
      backdrop: {
        heroMode: "map",
        fullScreenMode: fullScreen.mode,
        mapBoundingBox: round.boundingBox,
        mapMarkedPath: markedPath,
        mapPins: feature.getMapPins?.(round.holes),
        mapType,
        mapSource: "standard",
        onGraphPress: ignore,
      },
      golf: this.golf,
      orderedPages: ["summary", "golfStats", "score"],
      selectedFocus: "summary",
      onFocusChanged: ignore,
      typeStates: [],
      getAssetsFromType: () => undefined,
      activityPlaceholder: placeholder,
      isActivityComingFromFairlo1: false,
      onBack: this.exit,
      onMapPress: this.showMap,
      onCloseFullScreen: this.leaveMap,
      contextMenuItems: menuOf([getToggleMapEntry(app, mapType, this.toggleMap)]),
      // The menu has a single entry, so index 0 is the map toggle.
      onContextMenuItemSelected: (index) => index === 0 && this.toggleMap(),
    };
  }

  /**
   * Follows the activities rather than reading them once, so a round that is synced later can be
   * opened too.
   */
  protected override onBound() {
    this.queries.follow(this.app.getActivityManager().queryActivities(), (activities) => {
      this.activities = activities;
    });
  }

  onHardwareBack() {
    // The first press leaves the full screen map, the next one the page.
    if (this.fullScreen.mode) this.leaveMap();
    else this.exit();
    // Tells the system that the press was handled, so it does not act on it as well.
    return true;
  }

  private readonly exit = () => getUi(this.app).exitScreen();

  private readonly showMap = () => {
    this.fullScreen.enter("map");
    this.followFullScreen();
  };

  private readonly leaveMap = () => {
    this.fullScreen.leave();
    this.followFullScreen();
  };

  private followFullScreen() {
    // Reads the mode, so it has to run after `enter` or `leave`. Dragging back is off while the
    // map fills the screen.
    getUi(this.app).setDragBackEnabled(this.fullScreen.mode === null);
    this.present();
  }

  private readonly toggleMap = () => {
    const types = this.feature.getMapTypes();
    // Starts over after the last type: with three types, index 2 leads to (2 + 1) % 3 = 0. A type
    // that is not in the list gives -1 and so also leads to the first.
    this.mapType = types[(types.indexOf(this.mapType) + 1) % types.length];
    this.present();
  };

  private readonly changeHole = (hole: number) => {
    // Without a path for the hole, the empty list clears the one marked before.
    this.markedPath = this.feature.getMapMarkedPath?.(this.round.holes, hole) ?? [];
    this.present();
  };

  /** Opens the round in which the hole was played best. */
  private readonly openRound = (roundId: number) => {
    // Nothing opens if the activities have not arrived yet or none belongs to this round.
    const activity = this.activities.find(({ round_id }) => round_id === roundId);
    if (activity)
      getUi(this.app).getResolver().resolveOpenDetailsPage(newKinetraActivityDocument(activity, {}));
  };
}
