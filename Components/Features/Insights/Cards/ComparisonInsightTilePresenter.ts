/*
 * Presents an insight with several values: one becomes the main figure, with texts, a trend and a
 * background picture, and the others become additional lines. canCompare has to hold before
 * presentedData runs, because presentedData takes the primary info and a first value line for
 * granted. Once bound, it follows the preferences and presents again through them.
 */
import type { AppImpl, Insight, Picture, RelativeTimeSession } from "@framework";
import { primaryInfoOf } from "../Rules/insightPeriods";
import { getInsightInfoString } from "../Texts/insightTexts";
import { BaseInsightTilePresenter } from "../Tiles/BaseInsightTilePresenter";
import { calloutOf } from "./callouts";
import type { Trend } from "./compactInsights";

type ValueLine = { value: string; unit: string; label: string; subLabel: string };

export type ComparisonInsightProps = {
  primaryValue: string;
  primaryUnit: string;
  headlineText: string;
  contextText: string;
  trend: Trend;
  backgroundImage?: Picture;
  additionalItems: ValueLine[];
};

/**
 * Formats the infos that have a value, in the order of insight.infos. An unknown metric or missing
 * infos give an empty list, which canCompare reads as nothing to compare.
 */
function valueLinesOf(
  app: AppImpl,
  insight: Insight,
  relativeTimeSession?: RelativeTimeSession,
): ValueLine[] {
  const metric = app.getMetrics().getMetricForType(insight.metricType);
  if (!metric) return [];
  // The loose comparison drops null and undefined but keeps 0: new values of 5, null and 0 give
  // two lines.
  return (insight.infos ?? [])
    .filter(({ newValue }) => newValue != null)
    .map((info) => ({
      ...metric.formatValue(info.newValue),
      label: getInsightInfoString(app, insight, info, { relativeTimeSession }, "headline"),
      subLabel: getInsightInfoString(app, insight, info, { relativeTimeSession }, "context"),
    }));
}

/** False if there are no other values to compare with. */
export const canCompare = (app: AppImpl, insight: Insight) =>
  primaryInfoOf(insight) !== undefined && valueLinesOf(app, insight).length > 0;

/** A value over a picture that shows how it has changed, with the other values around it. */
export class ComparisonInsightTilePresenter<
  Props extends ComparisonInsightProps = ComparisonInsightProps,
> extends BaseInsightTilePresenter<Props> {
  presentedData(): Props {
    const { app, insight, relativeTimeSession } = this;
    const info = primaryInfoOf(insight)!;
    // The first line supplies the main figure. With three values the other two land in
    // additionalItems, and with one that list is empty. With none, reading first.value below would
    // throw.
    const [first, ...additionalItems] = valueLinesOf(app, insight, relativeTimeSession);
    const textOf = (part: "headline" | "context") =>
      getInsightInfoString(app, insight, info, { relativeTimeSession }, part);
    const props: ComparisonInsightProps = {
      primaryValue: first.value,
      primaryUnit: first.unit,
      headlineText: textOf("headline"),
      contextText: textOf("context"),
      ...calloutOf(insight, info),
      additionalItems,
    };
    return props as Props;
  }

  protected override onBound() {
    super.onBound();
    this.queries.followPreferences(this.app, this.present);
  }
}
