/*
 * Turns today's recommendations, the coaching tip and the user's heart-rate zones into the props
 * of the recommendation view. Once bound, it follows four queries; their results are stored in
 * fields, and presentedData() derives what is shown from those fields. The recommendations belong
 * to two sides, and shownSide() decides which one is seen, so that title, list, toggle position
 * and tip agree. A demonstration setting swaps in fixed recommendations without touching the
 * stored ones.
 */
import {
  type CoachingTip,
  getHeartRateZonesPreset,
  type HeartRateZone,
  type Recommendation,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { FAKE_RECOMMENDATION_DESCRIPTIONS, FAKE_RECOMMENDATIONS } from "../demonstration";
import type { FitScoreRecommendationItem } from "./KinetraFitScoreRecommendationListItem";
import type { KinetraFitScoreRecommendationProps } from "./KinetraFitScoreRecommendationView";

/**
 * The order is the contract with the toggle: index 0 is be_active and 1 is improve, both in
 * `sideIndex` and in onToggleChanged.
 */
const SIDES = ["be_active", "improve"] as const;
type Side = (typeof SIDES)[number];

const ALL_OF_TODAY = { filter: "all", period: "rest_of_today" } as const;

/** What the user can still do today for more fitness points: how long, and in which heart-rate zone. */
export class KinetraFitScoreRecommendationPresenter extends BasePresenter<KinetraFitScoreRecommendationProps> {
  static override readonly missingApp = "KinetraFitScoreRecommendationPresenter: app parameter is required";
  private recommendations: Recommendation[] = [];
  private heartRateZones: HeartRateZone[] = [];
  private tip: CoachingTip = {};
  /**
   * Counts only while both sides have recommendations; see shownSide().
   */
  private selectedSide: Side = "be_active";
  private isDemonstration = false;

  presentedData(): KinetraFitScoreRecommendationProps {
    const { app, tip } = this;
    const strings = app.strings();
    const side = this.shownSide();
    // On this side the tip takes the place of the list, even if there are recommendations to
    // improve.
    const isOverdone = side === "improve" && tip.type === "overdrive";
    return {
      title: strings[`recommendations__title_${side}`],
      onBack: this.onBack,
      onToggleChanged: this.onToggleChanged,
      recommendations: this.itemsOf(side),
      beActiveText: strings.recommendations__tag_be_active,
      improveText: strings.recommendations__tag_improve,
      isShowingToggleButton: this.has("be_active") && this.has("improve"),
      sideIndex: SIDES.indexOf(side),
      overdriveCoachingTip: isOverdone
        ? app.getRecommendationsManager().getCoachingTipDisplayDetails("overdrive")
        : null,
    };
  }

  protected override onBound() {
    const { app, queries } = this;
    const manager = app.getRecommendationsManager();
    queries.follow(app.getConfigurationManager().queryConfiguration("Vantaro Fake Data"), ({ value }) => {
      // A value other than a real `true` leaves the demonstration off.
      this.isDemonstration = value === true;
      this.present();
    });
    queries.follow(manager.queryRecommendations(ALL_OF_TODAY), (recommendations) => {
      this.trackAdvice();
      this.recommendations = recommendations;
      this.present();
    });
    queries.follow(manager.queryCoachingTip(), (tip) => {
      this.tip = tip;
      this.present();
    });
    queries.follow(app.getUserManager().query(), ({ profileInfo }) => {
      const zones = profileInfo.content?.user_metrics?.hr_zones;
      // The same array again means nothing new for the rows, so other changes of the profile cause
      // no redraw here.
      if (!zones || zones === this.heartRateZones) return;
      this.heartRateZones = zones;
      this.present();
    });
  }

  private offered() {
    return this.isDemonstration ? FAKE_RECOMMENDATIONS : this.recommendations;
  }

  private has(side: Side) {
    return this.offered().some(({ type }) => type === side);
  }

  /**
   * With both sides offered the user's choice wins, and with one offered that side is shown. With
   * none, an overdrive tip leads to "improve", where it can be displayed; otherwise the empty
   * "be_active" side remains.
   */
  private shownSide(): Side {
    const [isActiveOffered, isImprovingOffered] = [this.has("be_active"), this.has("improve")];
    if (isActiveOffered && isImprovingOffered) return this.selectedSide;
    if (isImprovingOffered) return "improve";
    return !isActiveOffered && this.tip.type === "overdrive" ? "improve" : "be_active";
  }

  private itemsOf(side: Side) {
    return this.offered()
      .filter(({ type }) => type === side)
      .map((recommendation) => this.newItem(recommendation));
  }

  /**
   * Minutes come from seconds with at most one decimal: 450 seconds are 7.5, and 100 seconds are
   * 1.7.
   */
  private newItem(recommendation: Recommendation): FitScoreRecommendationItem {
    const { zoneIndex, secondsLeft } = recommendation;
    const { app, isDemonstration } = this;
    const strings = app.strings();
    const { color, name } = getHeartRateZonesPreset(strings)[zoneIndex];
    const description = isDemonstration
      ? (FAKE_RECOMMENDATION_DESCRIPTIONS[zoneIndex] ?? "")
      : app.getRecommendationsManager().getRecommendationDescription(recommendation);
    // Undefined until the profile has brought the zones, which gives "--" instead of a range.
    const zone = this.heartRateZones[zoneIndex];
    return {
      zoneIndex,
      color,
      title: name,
      description,
      heartrate: zone ? `${zone.start}-${zone.end} ${strings.unit_bpm}` : "--",
      duration: app.getLocalizer().formatNumber(secondsLeft / 60, { maximumFractionDigits: 1 }),
      unit: strings.unit_minutes_ext.toLowerCase(),
    };
  }

  private trackAdvice() {
    const label = this.shownSide() === "be_active" ? "ToMaintain" : "ToImprove";
    this.track("FitnessAgeDayView", "GetAdvice", label);
  }

  private readonly onBack = () => getUi(this.app).exitScreen();

  /**
   * The choice is stored before tracking, because trackAdvice() takes its label from the side now
   * shown.
   */
  private readonly onToggleChanged = (index: number) => {
    this.selectedSide = SIDES[index];
    this.present();
    this.trackAdvice();
  };
}
