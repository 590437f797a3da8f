/*
 * Sets out what passes between InsightDetailPresenter and InsightDetailView. Texts and figures
 * come ready for display, and the callbacks carry the user's choices back. Times given to the
 * callbacks are chart positions in seconds, while sections and documents are referred to by index.
 */
import type { CohortText } from "@features/Activities/Cohorts/CohortText";
import type { FeedDocument, FormattedValue } from "@framework";
import type { KinetraDiscreteChartProps } from "@ui/Controls/Charts/Periods/KinetraDiscreteChartProps";
import type { FeatureLine } from "@ui/FeatureComponent";
import type { PrimaryValue } from "../Texts/valueTexts";
import type { SummaryCell, SummaryGroups } from "./summaryCells";

export type HeaderValue = FormattedValue & { trend: PrimaryValue["changeType"]; label?: string };

/**
 * The first group is made required, so the view can read metricVisuals without checking for it;
 * the second keeps its optional fields.
 */
export type Chart = Required<
  Pick<KinetraDiscreteChartProps, "metric" | "metricVisuals" | "timeUnitsPerPage" | "timeUnitLength">
> &
  Pick<KinetraDiscreteChartProps, "centerOnX" | "getNiceRange" | "getDataPointState">;

export type InsightDetailProps = SummaryGroups & {
  title?: string;
  previousPeriod: string;
  currentPeriod: string;
  chart: Chart;
  values: HeaderValue[];
  h1: string;
  monthySummarySectionLabel: string;
  yearlySummarySectionLabel: string;
  /**
   * Null means that the selected cell was pressed again.
   */
  onSelectSummaryMetric(cell: SummaryCell | null): void;
  cohortData?: CohortText;
  documents: FeedDocument[];
  showActivitiesList: boolean;
  summaryTabName: string;
  activityTabName: string;
  createLineViewForDocument(document: FeedDocument, highlighted: boolean): FeatureLine | undefined;
  /**
   * May equal the length of documents if none of them reaches back far enough.
   */
  findDocumentIndexForTime(x: number | undefined): number | undefined;
  onSelectLine(document: FeedDocument): void;
  onEndOfDataReached(time?: number): void;
  onPeriodChanged(section: number): void;
  moreOnlineTitle: string;
  moreOnlineDescription: string;
  onMoreOnlinePressed(): void;
  logWeightButtonEnabled: boolean;
  logWeightText: string;
  onPressLogWeight(): void;
  showHelpOption: boolean;
  onPressHelp(): void;
  onBack(): void;
};
