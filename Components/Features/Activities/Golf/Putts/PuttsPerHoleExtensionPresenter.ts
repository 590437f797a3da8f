/*
 * Turns the "primary" info of an insight into the rows and texts of the putts table. All of it
 * happens once in the constructor, and presentedData hands out the same object each time. An
 * insight without such an info gives no rows and an empty average.
 */
import { type AppImpl, type Insight, type StringTable, substituteKey } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { PuttsBucket, PuttsPerHoleExtensionProps } from "./PuttsPerHoleExtensionView";

/** Holes with more putts are counted as four. */
const MOST_PUTTS = 4;

const describe = (strings: StringTable, putts: number) =>
  putts === MOST_PUTTS
    ? strings.insight__putts_per_hole_max_putts_count
    : substituteKey(strings.insight__putts_per_hole_putts_count, "putts", putts);

/**
 * The index in puttsStats is the number of putts: [0, 4, 12, 2] with 18 holes gives rows for 1, 2
 * and 3 putts with shares of 0.22, 0.67 and 0.11. Buckets without holes are dropped, but only
 * after their index has been used. With 0 holes all are dropped, so the division by zero never
 * gets out.
 */
const bucketsOf = (strings: StringTable, puttsStats: number[], numberOfHoles: number): PuttsBucket[] =>
  Array.from(puttsStats, (puttsCount = 0, putts) => ({
    putts,
    puttsCount,
    puttsPercentage: puttsCount / numberOfHoles,
    description: describe(strings, putts),
  })).filter(({ puttsCount }) => numberOfHoles && puttsCount);

/** On how many holes the user needed one putt, two putts and so on. */
export class PuttsPerHoleExtensionPresenter extends BasePresenter<PuttsPerHoleExtensionProps> {
  private readonly data: PuttsPerHoleExtensionProps;

  constructor(app: AppImpl, { infos }: Insight) {
    super({ app });
    const strings = app.strings();
    // The empty defaults let the code below run without an info. The metric is then not looked up
    // either.
    const { extraData, newValue } = infos?.find(({ usageHint }) => usageHint === "primary") ?? {};
    const { numberOfHoles = 0, puttsStats = [] } = extraData ?? {};
    const metric = extraData && app.getMetrics().getMetricForType("golf_putts_per_hole");
    this.data = {
      puttsMetrics: bucketsOf(strings, puttsStats, numberOfHoles),
      numberOfHoles,
      average: metric?.formatValue(newValue).value ?? "",
      summaryText: strings.insight__putts_per_hole_table_summary,
      headerParText: strings.insight__putts_per_hole_table_par,
      headerPuttsText: strings.insight__putts_per_hole_table_putts,
      headerTotalText: strings.insight__putts_per_hole_table_total,
    };
  }

  presentedData() {
    return this.data;
  }
}
