/*
 * Presents insights in sections, with a filter by activity type. Two queries run side by side: one
 * ignores the filter, supplies it with activities and decides about the invitation, the other is
 * given the unselected types and fills the sections. Each answer is stored in fields and followed
 * by present(), and presentedData puts the parts together. A changed selection replaces only the
 * second query.
 */
import type { ActivityRecord, AppImpl, FeedDocument, Insight, InsightPeriod, InsightSplit } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import { getUi } from "@ui/getUi";
import { KinetraActivityFilterController } from "../Activities/Filter/KinetraActivityFilterController";
import { insightSections, invitationSection, type TrendsSection } from "./insightSections";
import type { KinetraInsightsProps } from "./KinetraInsightsView";

const ofPeriod = (period: InsightPeriod | undefined) => period?.activities ?? [];
/**
 * A split that is missing or of another type counts as empty.
 */
const ofSplit = (split: InsightSplit | null | undefined) =>
  split?.type === "activities" ? split.activities : [];

/**
 * Collects the activities of current and previous periods and splits. One that is in several of
 * them appears several times.
 */
const activitiesOf = ({ valueComparisons = {}, infos = [] }: Insight): ActivityRecord[] => [
  ...Object.values(valueComparisons).flatMap(({ currentPeriod, previousPeriod }) => [
    ...ofPeriod(currentPeriod),
    ...ofPeriod(previousPeriod),
  ]),
  ...infos.flatMap(({ currentSplit, previousSplit }) => [
    ...ofSplit(currentSplit),
    ...ofSplit(previousSplit),
  ]),
];

/** The invitation that also fits below a first weight. */
const AFTER_WEIGHT = 3;

/** The Trends tab: all insights, in sections by sport. */
export class KinetraInsightsPresenter extends BasePresenter<KinetraInsightsProps> {
  static override readonly missingApp = "KinetraInsightsPresenterApp parameter is required";
  private readonly filter: KinetraActivityFilterController;
  /**
   * Apart from the inherited queries, so that followChosen can close this one alone. That is why
   * onReleased has to close it too.
   */
  private readonly chosen = new OpenQueries();
  private sections: TrendsSection[] = [];
  /**
   * Holds one section or none, so it can be spread behind the others.
   */
  private invitation: TrendsSection[] = [];
  /** Null until the first answer. */
  private hasInsights: boolean | null = null;

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    this.filter = new KinetraActivityFilterController({
      app,
      // Another selection needs a new query, while showing or hiding the filter only needs another
      // present().
      updateViewState: () => this.followChosen(),
      onFilterVisibilityChanged: () => this.present(),
    });
  }

  presentedData(): KinetraInsightsProps {
    const { filter, hasInsights } = this;
    return {
      sections: [...this.sections, ...this.invitation],
      createInsightTileForDocument: this.newTile,
      onSelectItem: this.select,
      toggleRenderViewState: this.toggleFilter,
      filterPresenterAndView: filter.getFilterPresenterAndView(),
      filterViewVisibility: filter.isFilterViewVisible(),
      numberOfSelectedTypes: filter.getSelectedFilterActivityTypes().length,
      isFilterBadgeVisible: filter.isFilterBadgeVisible(),
      showFilterButton: Boolean(hasInsights) && filter.isFilterButtonVisible(),
      filterTitle: this.app.strings().filter_title,
    };
  }

  protected override onBound() {
    // Independent of the selection, so that the filter also hears of activities whose types are
    // unselected.
    const options = { activityTypes: [], insightTypesToExclude: [], insightDisplayTypesToExclude: [] };
    this.queries.follow(this.app.getInsights().queryInsights(options), (insights) => {
      this.hasInsights = insights.length > 0;
      // Also true for an empty list. No insights give an invitation without a fixed text, only
      // weights give the one with AFTER_WEIGHT, and weight together with steps gives none.
      this.invitation = insights.every(({ type }) => type === "weight")
        ? [invitationSection(this.app, this.hasInsights ? AFTER_WEIGHT : undefined)]
        : [];
      // Before present(), which reads the state of the filter.
      this.filter.changedActivities(insights.flatMap(activitiesOf));
      this.present();
    });
    this.followChosen();
  }

  protected override onReleased() {
    this.chosen.closeAll();
  }

  async onTabPageVisibility() {}

  private followChosen() {
    // Otherwise the query for the former selection would go on and overwrite the sections of the
    // new one.
    this.chosen.closeAll();
    const options = {
      activityTypes: this.filter.getUnselectedActivityTypes(),
      insightTypesToExclude: [],
      insightDisplayTypesToExclude: [],
    };
    this.chosen.follow(this.app.getInsights().queryInsights(options), (insights) => {
      this.sections = insightSections(this.app, insights);
      this.present();
    });
  }

  /**
   * Stays the same function as long as the presenter lives. The view's tiles are memoized by it.
   */
  private readonly newTile = (document: FeedDocument) =>
    getUi(this.app).getResolver().resolveInsightTile(document);

  private readonly select = (document: FeedDocument) => {
    // A document whose data has no type is opened without being tracked.
    if ("type" in document.data) this.track("Trends", "Enter", `${document.data.type} card`);
    getUi(this.app).getResolver().resolveOpenDetailsPage(document);
  };

  private readonly toggleFilter = () => {
    this.filter.toggleRenderViewState();
    // Asked after the toggle, so only opening the filter is tracked, not closing it.
    if (this.filter.isFilterViewVisible()) this.track("Trends", "Use", "Filter");
  };
}
