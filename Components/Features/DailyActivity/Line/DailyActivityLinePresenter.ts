import type { AppImpl, DailyActivity, FormattedValue } from "@framework";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import type { Presenter, ViewBinding } from "@ui/Binding/Presenter";
import type { LineLook } from "@ui/Controls/Lists/ListLine";
import { getKeyValue } from "../getKeyValue";

type LineOptions = LineLook & { showArrow: boolean; showGoalControl: boolean };

export type DailyActivityLineProps = LineOptions & {
  title: string;
  subtitle: string;
  /** Of the month. */
  day: number;
  metricValue: string;
  metricUnit: string;
  goalPercentage: number;
};

type Parts = { app: AppImpl } & DailyActivity & LineOptions;

const REQUIRED = ["app", "allTracking", "keyTrackingDayIndex", "keyGoalType"] as const;
const NO_VALUE: FormattedValue = { value: "", unit: "" };

/** One tracked day as a line of a list. */
export class DailyActivityLinePresenter implements Presenter<DailyActivityLineProps> {
  private readonly queries = new OpenQueries();
  private view: ViewBinding<DailyActivityLineProps> | null = null;

  constructor(private readonly parts: Parts) {
    for (const name of REQUIRED)
      if (parts[name] === undefined)
        throw new Error(`DailyActivityLinePresenter: ${name} parameter is required`);
  }

  presentedData(): DailyActivityLineProps {
    const { app, allTracking, keyTrackingDayIndex, keyGoalType, goal, ...look } = this.parts;
    const { time, value } = getKeyValue(this.parts);
    const isTracked = allTracking.some(({ type }) => type === keyGoalType);
    const metric = isTracked ? app.getMetrics().getMetricForTrackingType(keyGoalType) : undefined;
    const { value: metricValue, unit: metricUnit } = metric?.formatValue(value) ?? NO_VALUE;
    return {
      ...look,
      title: time.format("dddd"),
      subtitle: "Daily activity",
      day: time.date(),
      metricValue,
      metricUnit,
      goalPercentage: goal?.target ? (100 * value) / goal.target : 0,
    };
  }

  viewWillUpdate(view: ViewBinding<DailyActivityLineProps>) {
    this.view = view;
    this.queries.follow(this.parts.app.getUserPreferencesQuery(), () =>
      this.view?.updatePresentedData(this.presentedData()),
    );
  }

  viewWillNotUpdate() {
    this.queries.closeAll();
    this.view = null;
  }
}
