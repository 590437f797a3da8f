/*
 * Computes what one day's line shows: weekday, day of the month, the key value with its unit, and
 * progress towards the goal. The constructor checks the required parts, so presentedData can rely
 * on them. A change of preferences presents the line again, which formats the value anew.
 */
import { type AppImpl, capitalised, type DailyActivity, type FormattedValue } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { LineLook } from "@ui/Controls/Lists/ListLine";
import { getKeyValue } from "../getKeyValue";

type LineOptions = LineLook & { showArrow: boolean; showGoalControl: boolean };

export type DailyActivityLineProps = LineOptions & {
  title: string;
  subtitle: string;
  /** Day of the month. */
  day: number;
  metricValue: string;
  metricUnit: string;
  /**
   * Not capped: 6000 of a target of 8000 gives 75, and 10000 gives 125. Without a goal, or with a
   * target of 0, it is 0, which avoids a division by zero.
   */
  goalPercentage: number;
};

type Parts = { app: AppImpl } & DailyActivity & LineOptions;

const REQUIRED = ["allTracking", "keyTrackingDayIndex", "keyGoalType"] as const;
const NO_VALUE: FormattedValue = { value: "", unit: "" };

export class DailyActivityLinePresenter extends BasePresenter<DailyActivityLineProps> {
  static override readonly missingApp = "DailyActivityLinePresenter: app parameter is required";

  constructor(private readonly parts: Parts) {
    super(parts);
    // Only undefined is refused, so a keyTrackingDayIndex of 0, the first day, passes.
    for (const name of REQUIRED)
      if (parts[name] === undefined)
        throw new Error(`DailyActivityLinePresenter: ${name} parameter is required`);
  }

  presentedData(): DailyActivityLineProps {
    const { app, allTracking, keyTrackingDayIndex, keyGoalType, goal, ...look } = this.parts;
    const { time, value } = getKeyValue(this.parts);
    // A type that was not tracked shows an empty value and unit, not the 0 that getKeyValue falls
    // back to.
    const isTracked = allTracking.some(({ type }) => type === keyGoalType);
    const metric = isTracked ? app.getMetrics().getMetricForTrackingType(keyGoalType) : undefined;
    const { value: metricValue, unit: metricUnit } = metric?.formatValue(value) ?? NO_VALUE;
    return {
      ...look,
      title: capitalised(time.format("dddd")),
      subtitle: app.strings().daily_summary__previous_day_title,
      day: time.date(),
      metricValue,
      metricUnit,
      goalPercentage: goal?.target ? (100 * value) / goal.target : 0,
    };
  }

  protected override onBound() {
    this.queries.followPreferences(this.app, this.present);
  }
}
