/*
 * Presents the overview of goals, one row for each kind that the user can have. Goals and profile
 * are followed separately, each answer is kept in a field, and the rows are built anew from both
 * whenever one of them changes. A kind with a goal shows its target, one without shows an
 * invitation, and pressing either opens the editor for that kind.
 */
import {
  type BaseMetric,
  type GoalProgress,
  metricPictures,
  type PeriodDescription,
  type Picture,
  type StringTable,
  substituteKey,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { pictures } from "@ui/Pictures/pictures";
import { ALL_FAKE_ACTIVITY_TYPE, TrackingGoalUtility } from "../TrackingGoalUtility";
import type { ManageGoalRow, TrackingManageGoalProps } from "./TrackingManageGoalView";

type Kind = "tracking" | "kinetra" | "body";

/**
 * Translates the kinds used for screens and strings to the sources found in goals; only "kinetra"
 * differs, which is "activity" there.
 */
const sources: Record<Kind, GoalProgress["source"]> = {
  tracking: "tracking",
  kinetra: "activity",
  body: "body",
};

const invitations: Record<Kind, Picture> = {
  tracking: metricPictures.steps.dark,
  kinetra: metricPictures.stride.dark,
  body: metricPictures.fat.dark,
};

/**
 * An offset of 0 means the period that is running now.
 */
const current = (period: "day" | "week" | "month"): PeriodDescription => ({
  period,
  offsetCount: 0,
  offsetPeriod: period,
});

type GoalText = Pick<ManageGoalRow, "icon" | "title" | "subtitle">;

/** Lists the user's goals, of which there can be three: for the day, for a sport and for the body. */
export class TrackingManageGoalPresenter extends BasePresenter<TrackingManageGoalProps> {
  /**
   * Null until the first answer, unlike an empty array, which means that there are no goals and
   * brings up the invitations.
   */
  private goals: GoalProgress[] | null = null;
  private traits: string[] | null = null;

  presentedData(): TrackingManageGoalProps {
    return {
      title: this.app.strings().manage_goals__title.toUpperCase(),
      rows: this.rows(),
      onBack: () => getUi(this.app).exitScreen(),
    };
  }

  /**
   * The two answers can come in either order, so each callback stores its part and presents again.
   */
  protected override onBound() {
    const { app, queries } = this;
    const users = app.getUserManager();
    const period = [current("day"), current("week"), current("month")];
    queries.follow(app.getGoals().queryGoals({ includeInactive: false, period }), (goals) => {
      this.goals = goals;
      this.present();
    });
    queries.follow(users.query(), ({ profileInfo }) => {
      // A profile without content or traits counts as one with no traits, so the list still
      // appears, without the "tracking" kind.
      this.traits = (profileInfo.content?.traits ?? []).map(({ trait }) => trait);
      this.present();
    });
    users.self();
  }

  /**
   * Stays empty until both goals and traits are known, so no invitation flashes up for a goal that
   * is still loading. Afterwards each kind gives exactly one row in a fixed order, which the view
   * relies on when it uses the index as key.
   */
  private rows(): ManageGoalRow[] {
    const { goals, traits } = this;
    if (!goals || !traits) return [];
    const kinds: Kind[] = traits.includes("CanSyncSettings")
      ? ["tracking", "kinetra", "body"]
      : ["kinetra", "body"];
    return kinds.map((kind) => {
      // If several goals share a source, the first one counts.
      const goal = goals.find(({ source }) => source === sources[kind]);
      return goal ? this.goalRow(kind, goal) : this.invitation(kind);
    });
  }

  private invitation(kind: Kind): ManageGoalRow {
    const strings = this.app.strings();
    return {
      id: `create ${kind} goal item`,
      icon: invitations[kind],
      title: strings[`manage_goals__add_${kind}_goal`],
      subtitle: strings[`manage_goals__add_${kind}_goal_subtitle`],
      onPress: () => this.edit(kind),
    };
  }

  /**
   * Without a metric, or without an icon for the sport, the row has only an id: the view draws
   * nothing for it, but the rows after it keep their index.
   */
  private goalRow(kind: Kind, goal: GoalProgress): ManageGoalRow {
    const metric = this.app.getMetrics().getMetricForTrackingType(goal.type);
    const text = metric && (kind === "kinetra" ? this.sportText(goal, metric) : this.text(goal, metric));
    const id = `active ${goal.source} goal`;
    return text ? { id, ...text, onPress: () => this.edit(kind, goal) } : { id };
  }

  /**
   * Body goals show the target itself, fitness points a fixed text, and the others a target per
   * day.
   */
  private text({ source, type, target }: GoalProgress, metric: BaseMetric): GoalText {
    const common = { icon: metric.getIcon({ theme: "dark" }), title: metric.getGoalString() ?? "" };
    if (source === "body") return { ...common, subtitle: metric.formatValueAndUnit(target) };
    if (type === "pas_sum")
      return { ...common, subtitle: this.app.strings().manage_goals__activity_score_goal_subtitle };
    return { ...common, subtitle: this.rate("manage_goals__daily_target", metric, target) };
  }

  /**
   * Undefined if the sport has no icon, which leaves the row empty.
   */
  private sportText(goal: GoalProgress, metric: BaseMetric): GoalText | undefined {
    const { app } = this;
    const activityType = TrackingGoalUtility.getActivityType(goal.activityGoal);
    const icon =
      activityType === ALL_FAKE_ACTIVITY_TYPE
        ? pictures.ic_all_activities_dark_gray24
        : TrackingGoalUtility.getAssetsFromActivityType(app, activityType)?.darkIcon;
    // Any period other than a week is worded as a month.
    const isWeekly = goal.period.period === "week";
    return (
      icon && {
        icon,
        title: TrackingGoalUtility.getGoalTitleForActivity(app, activityType),
        subtitle: this.rate(
          isWeekly ? "manage_goals__weekly_target" : "manage_goals__monthly_target",
          metric,
          goal.target,
        ),
      }
    );
  }

  /**
   * Fills "unit" and "value" into the text. Metrics of type "number" take the word for activities
   * in place of their own unit.
   */
  private rate(key: keyof StringTable, metric: BaseMetric, target: number) {
    const strings = this.app.strings();
    const { value, unit } = metric.formatValue(target);
    const counted = metric.getType() === "number" ? strings.unit_activities : unit;
    return substituteKey(substituteKey(strings[key], "unit", counted), "value", value);
  }

  /**
   * The body editor takes the whole progress, the other two only the record inside it. Without a
   * goal the parameter is undefined and the editor starts a new one.
   */
  private edit(kind: Kind, goal?: GoalProgress) {
    const ui = getUi(this.app);
    if (kind === "body") ui.startScreen("TrackingEditBodyGoalView", { goal });
    if (kind === "tracking")
      ui.startScreen("TrackingEditTrackingGoalView", { activityGoal: goal?.activityGoal });
    if (kind === "kinetra")
      ui.startScreen("TrackingEditKinetraGoalView", { activityGoal: goal?.activityGoal });
  }
}
