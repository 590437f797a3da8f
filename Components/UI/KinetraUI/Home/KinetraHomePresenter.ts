/*
 * Decides which tabs the home screen offers and how one page gives way to the next. Stored
 * settings and the goals query alter fields, and present() then hands the view a new set of tabs.
 * A tap goes from the view to the tab's onPress, if it has one, and then to onPageChange, which
 * lets the old page finish before the new one starts. If the splash screen is up at the start, the
 * list of tabs is empty until the feed is published or the splash has gone.
 */
import { type AppImpl, StoreManagerKeys } from "@framework";
import { splashScreen } from "#phone/splash";
import { BasePresenter } from "../Binding/BasePresenter";
import { OpenQueries } from "../Binding/OpenQueries";
import { type PresenterAndView, presenterAndView } from "../Binding/Presenter";
import { getUi } from "../getUi";
import { KinetraMePresenter } from "../Me/Tab/KinetraMePresenter";
import { KinetraMeView } from "../Me/Tab/KinetraMeView";
import { KinetraFitScoreTabButton } from "../Vantaro/KinetraFitScoreTabButton";
import { KinetraFitScorePresenter } from "../Vantaro/Week/KinetraFitScorePresenter";
import { KinetraFitScoreView } from "../Vantaro/Week/KinetraFitScoreView";
import { KinetraActivitiesPresenter } from "./Activities/KinetraActivitiesPresenter";
import { KinetraActivitiesView } from "./Activities/KinetraActivitiesView";
import type { KinetraHomeProps, KinetraHomeView } from "./KinetraHomeView";
import { KinetraLatestPresenter } from "./Latest/KinetraLatestPresenter";
import { KinetraLatestView } from "./Latest/KinetraLatestView";
import type { HomeTabEntry, HomeTabId } from "./Tabs/HomeTabEntry";
import { NO_SCORE, todaysScoreOf } from "./Tabs/todaysScore";
import { KinetraInsightsPresenter } from "./Trends/KinetraInsightsPresenter";
import { KinetraInsightsView } from "./Trends/KinetraInsightsView";

const TUTORIAL_DONE = -1;

/** Has the pages of the home screen, and tells each when it is shown or hidden. */
export class KinetraHomePresenter extends BasePresenter<KinetraHomeProps> {
  static override readonly missingApp = "KinetraHomePresenterApp parameter is required";
  private readonly pages: Record<HomeTabId, PresenterAndView>;
  /**
   * Followed from construction until onExit, apart from the queries that onBound starts.
   */
  private readonly items = new OpenQueries();
  private currentIndex = 0;
  /**
   * Shared by the changes asked for while the old page is still leaving, so that page is told
   * once.
   */
  private leaving: Promise<void> | null = null;
  private lastChange = 0;
  private isVantaroEnabled = false;
  private tutorialPage = 0;
  private score = NO_SCORE;
  private isShown = !splashScreen.isShown();

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    // The pages come before the queries, since enableVantaro reads them through tabs().
    this.pages = this.newPages();
    const store = app.getStoreManager();
    const { VantaroEnabled, FitScoreTutorialPage } = StoreManagerKeys;
    this.items.follow(store.queryItem(VantaroEnabled), (item) =>
      this.enableVantaro(Boolean(item[VantaroEnabled])),
    );
    this.items.follow(store.queryItem(FitScoreTutorialPage), (item) => {
      this.tutorialPage = item[FitScoreTutorialPage] ?? 0;
    });
  }

  presentedData(): KinetraHomeProps {
    return { tabs: this.isShown ? this.tabs() : [], onPageChange: this.onPageChange };
  }

  protected override onBound() {
    this.queries.follow(this.app.getGoals().queryWeekVantaroStars({ weekOffsetCount: 0 }), (weeks) => {
      this.score = todaysScoreOf(weeks, this.app);
      this.present();
    });
    this.reportPage();
    this.queries.follow(this.app.getLatestManager().queryDocuments(), ({ isPublished }) => {
      if (isPublished) this.show();
    });
    void splashScreen.gone().then(() => this.show());
  }

  /** Below the phone's splash screen, the tabs are drawn together with the first cards. */
  private show() {
    if (this.isShown) return;
    this.isShown = true;
    this.present();
  }

  onExit() {
    this.items.closeAll();
  }

  onHardwareBack() {
    // On the first page the press is left to the caller. Elsewhere it counts as handled even if
    // the page declines it, because the home screen then returns to its first page.
    if (this.currentIndex === 0 || !this.view) return false;
    const isHandled = this.tabs()[this.currentIndex]?.page.presenter.onHardwareBack?.();
    if (!isHandled) this.goToPage(0);
    return true;
  }

  /**
   * Goes through the view, because the pager has to move along with the presenter; the view calls
   * onPageChange in turn. Without a view nothing happens.
   */
  readonly goToPage = (page: HomeTabId | number) => {
    const home = this.view?.getPresentedComponent() as KinetraHomeView | null | undefined;
    void home?.goToPage(page);
  };

  private newPages(): typeof this.pages {
    const { app } = this;
    return {
      latest: presenterAndView(
        new KinetraLatestPresenter({ app, goToTab: this.goToPage }),
        KinetraLatestView,
      ),
      activities: presenterAndView(new KinetraActivitiesPresenter({ app }), KinetraActivitiesView),
      vantaro: presenterAndView(new KinetraFitScorePresenter({ app }), KinetraFitScoreView),
      insights: presenterAndView(new KinetraInsightsPresenter({ app }), KinetraInsightsView),
      me: presenterAndView(new KinetraMePresenter({ app }), KinetraMeView),
    };
  }

  private tabs(): HomeTabEntry[] {
    const strings = this.app.strings();
    const { latest, activities, vantaro, insights, me } = this.pages;
    const { text, stars } = this.score;
    const vantaroTab: HomeTabEntry = {
      page: vantaro,
      id: "vantaro",
      name: "Vantaro",
      "aria-label": [strings.goals_metric_fitness_score, text, "★".repeat(stars)].join(" "),
      tabComponent: KinetraFitScoreTabButton,
      tabProps: this.score,
      onPress: this.onVantaroPressed,
    };
    return [
      { page: latest, id: "latest", name: "Latest", tabLabel: strings.home_page__latest_label },
      {
        page: activities,
        id: "activities",
        name: "Activities",
        tabLabel: strings.home_page__activities_label,
      },
      ...(this.isVantaroEnabled ? [vantaroTab] : []),
      { page: insights, id: "insights", name: "Trends", tabLabel: strings.home_page__trends_label },
      { page: me, id: "me", name: "Manage", tabLabel: strings.home_page__manage_label },
    ];
  }

  private enableVantaro(isEnabled: boolean) {
    if (isEnabled === this.isVantaroEnabled) return;
    // Remembers the open tab by id, since the score's tab stands at index 2 and shifts those
    // behind it. With Manage open at 3, its joining makes currentIndex 4, and no page is told to
    // hide or show.
    const shown = this.tabs()[this.currentIndex]?.id;
    this.isVantaroEnabled = isEnabled;
    this.currentIndex = this.tabs().findIndex(({ id }) => id === shown);
    this.present();
  }

  private reportPage() {
    // Reports the fixed name, which unlike the label does not come from the string table.
    getUi(this.app).onHomeTabChange(this.tabs()[this.currentIndex]?.name ?? "Unknown");
  }

  /** Waits until the old page has been left. Completes with false if the user has chosen yet another page meanwhile. */
  private onPageChange = async (index: number) => {
    // A tap on the open page needs no change. While that page is leaving it does, because the page
    // has been told that it is hidden and has to be shown again.
    if (index === this.currentIndex && !this.leaving) return true;
    const change = ++this.lastChange;
    const presenterAt = (at: number) => this.tabs()[at]?.page.presenter;
    this.leaving ??= Promise.resolve(presenterAt(this.currentIndex)?.onTabPageVisibility?.(false));
    await this.leaving;
    // Of changes 1 and 2 that wait together, the first finds lastChange at 2 and gives up; the
    // second goes on.
    if (change !== this.lastChange) return false;
    // Cleared before the new page is told, so a tap during that wait starts by leaving the new
    // page.
    this.leaving = null;
    this.currentIndex = index;
    await presenterAt(index)?.onTabPageVisibility?.(true);
    this.reportPage();
    return true;
  };

  /** Opens the tutorial first, until the user has read or skipped it. */
  private onVantaroPressed = () => {
    this.track("MainMenu", "Enter", "FitnessAgeHeroButton");
    // False lets the view go on to the page; true keeps it where it is.
    if (this.tutorialPage === TUTORIAL_DONE) return false;
    getUi(this.app).startScreen("KinetraTutorialView", {
      startPage: this.tutorialPage,
      onExit: this.leaveTutorial,
    });
    return true;
  };

  private leaveTutorial = (page: number) => {
    // Set at once and not left to the query: goToPage below leads to onVantaroPressed again, which
    // would reopen the tutorial if it still saw the old value.
    this.tutorialPage = page;
    void this.app.getStoreManager().setItem(StoreManagerKeys.FitScoreTutorialPage, page);
    if (page === TUTORIAL_DONE) this.goToPage("vantaro");
  };
}
