import { type AppImpl, StoreManagerKeys } from "@framework";
import {
  type Presenter,
  type PresenterAndView,
  presenterAndView,
  type ViewBinding,
} from "../Binding/Presenter";
import { getUi } from "../getUi";
import { KinetraFitScoreTabButton } from "../Vantaro/KinetraFitScoreTabButton";
import { KinetraActivitiesPresenter } from "./Activities/KinetraActivitiesPresenter";
import { KinetraActivitiesView } from "./Activities/KinetraActivitiesView";
import type { KinetraHomeProps, KinetraHomeView } from "./KinetraHomeView";
import { KinetraMePresenter } from "./Me/KinetraMePresenter";
import { KinetraMeView } from "./Me/KinetraMeView";
import type { HomeTabEntry, HomeTabId } from "./Tabs/HomeTabEntry";
import { TitlePagePresenter, TitlePageView } from "./Tabs/TitlePage";
import { NO_SCORES, weekScoresOf } from "./Tabs/weekScores";
import { KinetraInsightsPresenter } from "./Trends/KinetraInsightsPresenter";
import { KinetraInsightsView } from "./Trends/KinetraInsightsView";

/** Activities, for as long as the Latest page is empty. */
const START_PAGE = 1;

/** Keeps the pages of the home screen and knows which of them is seen. */
export class KinetraHomePresenter implements Presenter<KinetraHomeProps> {
  private readonly app: AppImpl;
  private readonly pages: Record<HomeTabId, PresenterAndView>;
  private readonly weekQuery;
  private readonly isVantaroEnabledQuery;
  private view: ViewBinding<KinetraHomeProps> | null = null;
  private currentIndex = START_PAGE;
  private isVantaroEnabled = false;
  private weekScores = NO_SCORES;

  constructor({ app }: { app: AppImpl }) {
    if (!app) throw new Error("KinetraHomePresenterApp parameter is required");
    this.app = app;
    this.pages = this.newPages();
    this.weekQuery = app.getGoals().queryWeekVantaroStars({ weekOffsetCount: 0 });
    this.isVantaroEnabledQuery = app.getStoreManager().queryItem(StoreManagerKeys.VantaroEnabled);
    void this.isVantaroEnabledQuery.then((query) =>
      query.observe({
        changed: (item) => this.enableVantaro(Boolean(item[StoreManagerKeys.VantaroEnabled])),
      }),
    );
  }

  presentedData(): KinetraHomeProps {
    return { tabs: this.tabs(), startPage: START_PAGE, onPageChange: this.onPageChange };
  }

  viewWillUpdate(view: ViewBinding<KinetraHomeProps>) {
    this.view = view;
    this.weekQuery.observe({
      changed: (weeks) => {
        this.weekScores = weekScoresOf(weeks, this.app);
        this.present();
      },
    });
    this.reportPage();
  }

  viewWillNotUpdate() {
    this.view = null;
    this.weekQuery.close();
  }

  onExit() {
    void this.isVantaroEnabledQuery.then((query) => query.close());
  }

  onHardwareBack() {
    if (this.currentIndex === START_PAGE || !this.view) return false;
    const isHandled = this.tabs()[this.currentIndex]?.page.presenter.onHardwareBack?.();
    if (!isHandled) this.goToPage(START_PAGE);
    return true;
  }

  readonly goToPage = (page: HomeTabId | number) => {
    const home = this.view?.getPresentedComponent() as KinetraHomeView | null | undefined;
    void home?.goToPage(page);
  };

  private newPages(): typeof this.pages {
    const { app } = this;
    const strings = app.strings();
    const titlePage = (title: string) => presenterAndView(new TitlePagePresenter(title), TitlePageView);
    return {
      latest: titlePage(strings.home_page__latest_label),
      activities: presenterAndView(new KinetraActivitiesPresenter({ app }), KinetraActivitiesView),
      vantaro: titlePage("Vantaro"),
      insights: presenterAndView(new KinetraInsightsPresenter({ app }), KinetraInsightsView),
      me: presenterAndView(new KinetraMePresenter({ app }), KinetraMeView),
    };
  }

  private tabs(): HomeTabEntry[] {
    const strings = this.app.strings();
    const { latest, activities, vantaro, insights, me } = this.pages;
    const vantaroTab: HomeTabEntry = {
      page: vantaro,
      id: "vantaro",
      name: "Vantaro",
      tabComponent: KinetraFitScoreTabButton,
      tabProps: this.weekScores,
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

  private present() {
    this.view?.updatePresentedData(this.presentedData());
  }

  private enableVantaro(isEnabled: boolean) {
    if (isEnabled === this.isVantaroEnabled) return;
    const shown = this.tabs()[this.currentIndex]?.id;
    this.isVantaroEnabled = isEnabled;
    this.currentIndex = this.tabs().findIndex(({ id }) => id === shown);
    this.present();
  }

  private reportPage() {
    getUi(this.app).onHomeTabChange(this.tabs()[this.currentIndex]?.name ?? "Unknown");
  }

  private onPageChange = async (index: number) => {
    if (index === this.currentIndex) return;
    await this.tabs()[this.currentIndex]?.page.presenter.onTabPageVisibility?.(false);
    this.currentIndex = index;
    await this.tabs()[index]?.page.presenter.onTabPageVisibility?.(true);
    this.reportPage();
  };

  private onVantaroPressed = () => {
    const label = { label: "FitnessAgeHeroButton", value: 0 };
    this.app.getAnalytics().trackEventDetails("MainMenu", "Enter", label);
    return false;
  };
}
