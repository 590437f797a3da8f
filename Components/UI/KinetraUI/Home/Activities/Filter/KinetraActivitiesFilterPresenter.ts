/*
 * Keeps the selection of the filter panel and turns taps into callbacks for the owner of the list.
 * A tap arrives in onTypeToggled and changes the selected set; reportChoices then decides whether
 * the set means "All" and passes the choices on. The panel is presented last, when the set is
 * settled. Personal bests stand beside the choices: they have a callback of their own and don't
 * count towards "All".
 */
import { ActivityTypeConsts, type AppImpl } from "@framework";
import { findActivityFeature } from "@ui/ActivityFeature";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { FILTER_ALL, FILTER_DAILY_ACTIVITY, FILTER_PERSONAL_BESTS } from "./filterEntries";
import type { KinetraActivitiesFilterProps, TypeState } from "./KinetraActivitiesFilterView";
import { pseudoEntryAssets } from "./pseudoEntryAssets";

type FilterChangedCallback = {
  onFilterChanged(entries: number[]): void;
  onPersonalBestSelectionChanged(selected: boolean): void;
  onDailyActivitySelectionChanged(selected: boolean): void;
};

type Parts = {
  app: AppImpl;
  filterChangedCallback: FilterChangedCallback;
  /** One activity type for each sport. */
  availableTypes: number[];
  /** Activity types, and the entry for tracked days. If it is absent, everything is selected. */
  selectedTypes?: number[];
  showPersonalBestFilter?: boolean;
  isPersonalBestFilterSelected?: boolean;
  showDailyActivityFilter?: boolean;
};

const LABELS: Partial<Record<number, string>> = {
  [FILTER_ALL]: "AllSportTypes",
  [FILTER_PERSONAL_BESTS]: "PersonalBest",
  [FILTER_DAILY_ACTIVITY]: "DailyActivity",
  [ActivityTypeConsts.golf.activityId]: "GolfActivity",
};

/**
 * The name under which a tap is tracked. LABELS goes first, so golf is tracked as "GolfActivity"
 * and not under its key in ActivityTypeConsts, which is what other activity types use.
 */
const labelOf = (entry: number) =>
  LABELS[entry] ??
  Object.entries(ActivityTypeConsts).find(([, { activityId }]) => activityId === entry)?.[0] ??
  "unknownType";

/** The filter with all sports. Either "All" is selected, or some of the other entries. */
export class KinetraActivitiesFilterPresenter extends BasePresenter<KinetraActivitiesFilterProps> {
  private readonly callback: FilterChangedCallback;
  private readonly sports: number[];
  /**
   * Holds either FILTER_ALL or single choices. FILTER_PERSONAL_BESTS can be there beside both.
   */
  private readonly selected: Set<number>;
  private showsPersonalBests: boolean;
  private showsDailyActivity: boolean;

  constructor(parts: Parts) {
    super(parts);
    this.callback = parts.filterChangedCallback;
    this.sports = parts.availableTypes;
    this.showsPersonalBests = parts.showPersonalBestFilter ?? false;
    this.showsDailyActivity = parts.showDailyActivityFilter ?? false;
    // choices() reads the sports and showsDailyActivity, so both must be set before this line.
    // With two sports and the day entry, three selected types mean "All". Only lengths are
    // compared, so selectedTypes must hold distinct entries from the choices.
    const isAll = !parts.selectedTypes || parts.selectedTypes.length === this.choices().length;
    this.selected = new Set(isAll ? [FILTER_ALL] : parts.selectedTypes);
    if (this.showsPersonalBests && parts.isPersonalBestFilterSelected)
      this.selected.add(FILTER_PERSONAL_BESTS);
  }

  presentedData(): KinetraActivitiesFilterProps {
    return {
      typeStates: this.typeStates(),
      onTypeToggled: this.onTypeToggled,
      filterTitle: this.app.strings().filter_title,
      getAssetsFromType: this.getAssetsFromType,
      showHeaderIcon: true,
    };
  }

  /**
   * Drops the selection without a callback, so the caller has to forget it as well, as
   * KinetraActivityFilterController does before calling this.
   */
  setShowPersonalBestFilter(shown: boolean) {
    this.showsPersonalBests = shown;
    this.selected.delete(FILTER_PERSONAL_BESTS);
    this.present();
  }

  /**
   * If "All" is selected when the entry is added, it stays and then covers the day too, because
   * choices() now includes it.
   */
  setShowDailyActivityFilter(shown: boolean) {
    this.showsDailyActivity = shown;
    this.selected.delete(FILTER_DAILY_ACTIVITY);
    this.present();
  }

  private readonly onTypeToggled = (entry: number) => {
    this.track("Activities", "Filter", labelOf(entry));
    // Compared with the state after the tap, because the day can change without being tapped:
    // choosing one sport while "All" is selected drops the day as well.
    const wasDaySelected = this.isDaySelected();
    if (entry === FILTER_ALL) this.selectAll();
    else if (entry === FILTER_PERSONAL_BESTS) this.togglePersonalBests();
    else this.toggleChoice(entry);
    const isDaySelected = this.isDaySelected();
    if (this.showsDailyActivity && isDaySelected !== wasDaySelected)
      this.callback.onDailyActivitySelectionChanged(isDaySelected);
    this.present();
  };

  /**
   * With the set emptied, reportChoices finds nothing chosen, adds FILTER_ALL and reports all
   * choices.
   */
  private selectAll() {
    this.callback.onPersonalBestSelectionChanged(false);
    this.selected.clear();
    this.reportChoices();
  }

  /** Days have no personal bests, so the two entries exclude each other. */
  private togglePersonalBests() {
    this.flip(FILTER_PERSONAL_BESTS);
    const isSelected = this.selected.has(FILTER_PERSONAL_BESTS);
    this.callback.onPersonalBestSelectionChanged(isSelected);
    // Deselecting leaves the other entries alone. Selecting drops the day, so the choices are
    // reported again: a sport and the day become just the sport, and the day alone becomes "All".
    if (!isSelected || !this.showsDailyActivity) return;
    this.selected.delete(FILTER_DAILY_ACTIVITY);
    this.reportChoices();
  }

  private toggleChoice(entry: number) {
    this.flip(entry);
    const isDayNew = entry === FILTER_DAILY_ACTIVITY && this.selected.has(entry);
    // delete returns true only if the entry was there, so the callback runs only when personal
    // bests were really switched off.
    if (isDayNew && this.selected.delete(FILTER_PERSONAL_BESTS))
      this.callback.onPersonalBestSelectionChanged(false);
    this.selected.delete(FILTER_ALL);
    this.reportChoices();
  }

  /** If the user selects no entry or all of them, that means "All". */
  private reportChoices() {
    const choices = this.choices();
    // Filtering the choices keeps their order, whatever the order of the taps. For "All" the
    // single entries are removed, so that the next tap on a sport selects just that one, and the
    // callback gets the full list instead of FILTER_ALL.
    const chosen = choices.filter((choice) => this.selected.has(choice));
    const isAll = chosen.length === 0 || chosen.length === choices.length;
    if (isAll) {
      for (const choice of choices) this.selected.delete(choice);
      this.selected.add(FILTER_ALL);
    }
    this.callback.onFilterChanged(isAll ? choices : chosen);
  }

  private flip(entry: number) {
    if (!this.selected.delete(entry)) this.selected.add(entry);
  }

  private isDaySelected() {
    return this.selected.has(FILTER_ALL) || this.selected.has(FILTER_DAILY_ACTIVITY);
  }

  private choices() {
    return this.showsDailyActivity ? [...this.sports, FILTER_DAILY_ACTIVITY] : this.sports;
  }

  private typeStates(): TypeState[] {
    const personalBests = this.showsPersonalBests ? [FILTER_PERSONAL_BESTS] : [];
    return [FILTER_ALL, ...personalBests, ...this.choices()].map((activityType) => ({
      activityType,
      selected: this.selected.has(activityType),
    }));
  }

  /**
   * Undefined if neither source knows the entry; the view then leaves it out.
   */
  private readonly getAssetsFromType = (entry: number) =>
    pseudoEntryAssets(this.app.strings(), entry) ?? findActivityFeature(this.app, entry)?.getAssets();
}
