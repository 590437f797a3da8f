/*
 * Builds the tabs below the hero area and reports which one the user moves to. `getPages` makes a
 * map from page name to element, from the golf data if there is any and otherwise from the sport
 * data. `PageTabs` then picks from that map in the order of `orderedPages`, which decides both
 * what is shown and what a tab index means.
 */
import { getGolfPages } from "@features/Activities/Golf/Scorecard/getGolfPages";
import { WorkoutPage } from "@features/Activities/Workouts/WorkoutPage";
import { LoaderOrText } from "@ui/Controls/Loaders/LoaderOrText";
import { KinetraTabView } from "@ui/Controls/Tabs/KinetraTabView";
import { KinetraTextTabBar } from "@ui/Controls/Tabs/KinetraTextTabBar";
import type { TabDescriptor } from "@ui/Controls/Tabs/TabDescriptor";
import { Theme } from "@ui/Theme/Theme";
import type { ReactElement, ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { PageName, PageViewProps } from "../PageViewProps";
import { GolfStats } from "./GolfStats";
import { SplitsView } from "./SplitsView";
import { StatsView } from "./StatsView";

type PageTabsProps = Pick<
  PageViewProps,
  "strings" | "details" | "stats" | "splits" | "workout" | "golf" | "orderedPages" | "selectedFocus"
> & {
  /** Must scroll by itself. */
  summary: ReactNode;
  onPageChange(page: PageName): void;
};

/**
 * Renders only its children. `tabLabel` is not used here but stays on the element's props, where
 * the parent tab view can read it.
 */
const Page = ({ children }: { tabLabel: TabDescriptor; children: ReactNode }) => (
  <View style={Theme.styles.page}>{children}</View>
);

/**
 * The key is the page name, so React keeps a page's content when the order or number of pages
 * changes.
 */
const newPage = (key: PageName, label: string, testID: string, content: ReactNode) => (
  <Page key={key} tabLabel={{ name: label.toUpperCase(), testID }}>
    {content}
  </Page>
);

/**
 * Summary, stats and splits are built even when their data is missing, so their tabs can show a
 * loader or message; the workout page exists only if there is a workout.
 */
const getSportPages = ({ strings, details, stats, splits, workout, summary }: PageTabsProps) => ({
  summary: newPage("summary", strings.activity_detail_page__summary_label, "Summary", summary),
  stats: newPage(
    "stats",
    strings.activity_detail_page__stats_label,
    "Stats",
    <ScrollView>
      {details && <LoaderOrText isLoading={details.isLoading} text={details.syncErrorMessage} />}
      {stats && <StatsView {...stats} strings={strings} />}
    </ScrollView>,
  ),
  splits: newPage(
    "splits",
    strings.activity_detail_page__splits_label,
    "Splits",
    <ScrollView>
      {details && <LoaderOrText isLoading={details.isLoading} text={details.syncErrorMessage} />}
      {splits && <SplitsView {...splits} />}
    </ScrollView>,
  ),
  workout:
    workout &&
    newPage(
      "workout",
      strings.activity_details_workout_name,
      "Workout",
      <WorkoutPage {...workout} strings={strings} />,
    ),
});

/**
 * Golf replaces the whole set of pages rather than adding to it. The data is split up: the shot
 * pattern and summary tables go to `GolfStats`, and the rest is passed on to `getGolfPages`.
 */
function getPages(props: PageTabsProps): Partial<Record<PageName, ReactElement>> {
  const { golf, strings, summary } = props;
  if (!golf) return getSportPages(props);
  const { golfScorecardDataSource: scorecardDatasource, shotPattern, summaryTableMetrics, ...shots } = golf;
  return getGolfPages({
    ...shots,
    scorecardDatasource,
    strings,
    pageStyle: Theme.styles.page,
    summary,
    stats: <GolfStats {...{ shotPattern, summaryTableMetrics, strings }} />,
  });
}

/**
 * The index from the tab view is looked up in `orderedPages`, and the children come from the same
 * list, so both must keep the same order. With pages summary and stats, a focus of "stats" gives
 * an initial page of 1 and `page` -1; a focus of "workout" is not found, so Math.max(0, -1) gives
 * 0, and `page` is 0 as well.
 */
export function PageTabs(props: PageTabsProps) {
  const { orderedPages, selectedFocus, onPageChange } = props;
  const pages = getPages(props);
  return (
    <KinetraTabView
      tabBarPosition="top"
      initialPage={Math.max(0, orderedPages.indexOf(selectedFocus))}
      page={orderedPages.includes(selectedFocus) ? -1 : 0}
      renderTabBar={() => <KinetraTextTabBar />}
      onPageChange={(index) => onPageChange(orderedPages[index])}
      style={styles.tabs}
    >
      {orderedPages.map((name) => pages[name])}
    </KinetraTabView>
  );
}

const styles = StyleSheet.create({
  tabs: { flex: 1 },
});
