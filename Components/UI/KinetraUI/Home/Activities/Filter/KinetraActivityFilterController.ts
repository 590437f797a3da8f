/*
 * Holds the filter state of an activity list and carries it over when the activities change.
 * changedActivities works out the available types and sports, renews the selection and builds a
 * new panel; until it has run, there is neither a panel nor a button. After that, taps come back
 * from the panel through the callback methods, which store the new selection and call
 * updateViewState, so that the owner can read the getters again.
 */
import { type ActivityRecord, type AppImpl, isTrackingActivity } from "@framework";
import { findActivityFeature } from "@ui/ActivityFeature";
import { type PresenterAndView, presenterAndView } from "@ui/Binding/Presenter";
import { FILTER_DAILY_ACTIVITY } from "./filterEntries";
import { KinetraActivitiesFilterPresenter } from "./KinetraActivitiesFilterPresenter";
import { KinetraActivitiesFilterView } from "./KinetraActivitiesFilterView";

type Parts = {
  app: AppImpl;
  updateViewState(): void;
  onFilterVisibilityChanged(visible: boolean): void;
};

/** Remembers which sports a list shows. If a sport has several activity types, the smallest id stands for it. */
export class KinetraActivityFilterController {
  private availableTypes: number[] = [];
  /**
   * One id for each feature, taken from availableTypes.
   */
  private sportEntries: number[] = [];
  /**
   * Some or all of sportEntries, and FILTER_DAILY_ACTIVITY if the day is selected in the panel.
   */
  private selectedEntries: number[] = [];
  /**
   * What the selected entries stand for: the available types of their sports.
   */
  private selectedTypes: number[] = [];
  private isPanelOpen = false;
  private showsPersonalBests = false;
  private arePersonalBestsSelected = false;
  private showsDailyActivity = false;
  private isDailyActivitySelected = true;
  private panel: KinetraActivitiesFilterPresenter | null = null;
  private panelAndView: PresenterAndView | null = null;

  constructor(private readonly parts: Parts) {}

  /** Returns the activities whose sport has a feature. No others can be shown. */
  changedActivities(activities: ActivityRecord[]): ActivityRecord[] {
    const found = new Set(activities.filter((one) => !isTrackingActivity(one)).map(typeOf));
    const available = new Set([...found].filter((type) => this.featureOf(type)));
    // The ascending order is what lets renewEntries pick the smallest id of a sport.
    this.availableTypes = [...available].sort((a, b) => a - b);
    this.renewEntries();
    // A new panel knows nothing of the old one, so the selection is handed over, and renewEntries
    // must have run before.
    this.panel = new KinetraActivitiesFilterPresenter({
      app: this.parts.app,
      filterChangedCallback: this,
      availableTypes: this.sportEntries,
      selectedTypes: this.selectedEntries,
      showPersonalBestFilter: this.showsPersonalBests,
      isPersonalBestFilterSelected: this.arePersonalBestsSelected,
      showDailyActivityFilter: this.showsDailyActivity,
    });
    this.panelAndView = presenterAndView(this.panel, KinetraActivitiesFilterView);
    return activities.filter((activity) => available.has(typeOf(activity)));
  }

  getSelectedActivityTypes() {
    return this.selectedTypes;
  }

  getUnselectedActivityTypes() {
    return this.availableTypes.filter((type) => !this.selectedTypes.includes(type));
  }

  getAvailableActivityTypes() {
    return this.availableTypes;
  }

  getSelectedFilterActivityTypes() {
    return this.selectedEntries;
  }

  getPersonalBestFilterSelected() {
    return this.arePersonalBestsSelected;
  }

  getDailyActivityFilterSelected() {
    return this.isDailyActivitySelected;
  }

  getFilterPresenter() {
    return this.panel;
  }

  getFilterPresenterAndView() {
    return this.panelAndView;
  }

  isFilterViewVisible() {
    return this.isPanelOpen;
  }

  isFilterBadgeVisible() {
    // With two sports and the day, all is 3: one selected entry shows the badge, three hide it,
    // since nothing is filtered out then.
    const all = this.sportEntries.length + (this.showsDailyActivity ? 1 : 0);
    const selected = this.selectedEntries.length;
    return !this.isPanelOpen && selected !== 0 && selected !== all;
  }

  isFilterButtonVisible() {
    return this.panel !== null;
  }

  toggleRenderViewState() {
    this.isPanelOpen = !this.isPanelOpen;
    this.parts.onFilterVisibilityChanged(this.isPanelOpen);
  }

  /** If the entry disappears, the filter is switched off, because the user could no longer do that. */
  setPersonalBestFilter(shown: boolean) {
    if (shown === this.showsPersonalBests) return;
    this.showsPersonalBests = shown;
    if (!shown) this.arePersonalBestsSelected = false;
    this.panel?.setShowPersonalBestFilter(shown);
  }

  setDailyActivityFilter(shown: boolean) {
    if (shown === this.showsDailyActivity) return;
    this.showsDailyActivity = shown;
    this.panel?.setShowDailyActivityFilter(shown);
  }

  onFilterChanged(entries: number[]) {
    // Copied, because the panel may pass on the very array that it got as availableTypes, which is
    // sportEntries.
    this.selectedEntries = [...entries];
    this.renewSelectedTypes();
    this.parts.updateViewState();
  }

  onPersonalBestSelectionChanged(selected: boolean) {
    // The panel reports false at each tap on "All", even if personal bests were not selected; this
    // saves an update.
    if (selected === this.arePersonalBestsSelected) return;
    this.arePersonalBestsSelected = selected;
    this.parts.updateViewState();
  }

  onDailyActivitySelectionChanged(selected: boolean) {
    // Comes after onFilterChanged for the same tap, so updateViewState can run twice, and during
    // the first run the getter still gives the old value.
    if (selected === this.isDailyActivitySelected) return;
    this.isDailyActivitySelected = selected;
    this.parts.updateViewState();
  }

  /** A sport that appears for the first time is selected only if all others are. */
  private renewEntries() {
    const selected = this.selectedEntries.filter((entry) => entry !== FILTER_DAILY_ACTIVITY);
    // Must be compared before sportEntries is replaced. At the first call both are empty, so 0
    // equals 0 and everything is selected.
    const wereAllSelected = selected.length === this.sportEntries.length;
    const features = this.availableTypes.map((type) => this.featureOf(type));
    // Keeps the first type of each feature, which relies on getting the same feature object for
    // all types of a sport. If types 3 and 9 share a feature and 7 has another, the first
    // positions for 3, 7, 9 are 0, 1, 0, so 3 and 7 remain.
    this.sportEntries = this.availableTypes.filter((_, at) => features.indexOf(features[at]) === at);
    const kept = selected.filter((entry) => this.sportEntries.includes(entry));
    // With only 3 selected out of 3 and 7, a new sport 5 stays unselected. If none of the selected
    // sports is left, all are selected again.
    const sports = wereAllSelected || kept.length === 0 ? this.sportEntries : kept;
    const isDaySelected = this.showsDailyActivity && this.isDailyActivitySelected;
    this.selectedEntries = isDaySelected ? [...sports, FILTER_DAILY_ACTIVITY] : [...sports];
    this.renewSelectedTypes();
  }

  private renewSelectedTypes() {
    // An entry without a feature adds nothing. If 3 stands for a feature with the ids 3, 9 and 12,
    // and 12 is not available, selecting it gives 3 and 9.
    const types = new Set(
      this.selectedEntries.flatMap((entry) => this.featureOf(entry)?.getActivityIds() ?? []),
    );
    this.selectedTypes = [...types].filter((type) => this.availableTypes.includes(type));
  }

  private featureOf(type: number) {
    return findActivityFeature(this.parts.app, type);
  }
}

const typeOf = ({ activity_type_id_hx }: ActivityRecord) => activity_type_id_hx;
