/*
 * Builds the summary, statistics and score pages of a round as ready elements, filed by name so
 * that the caller can pick and order them. Summary and statistics come in finished; the score page
 * is made here from the remaining props, which go to the scorecard list unchanged.
 */
import type { TabDescriptor } from "@ui/Controls/Tabs/TabDescriptor";
import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { ScorecardSectionList, type ScorecardSectionListProps } from "./ScorecardSectionList";

type GolfPagesParts = ScorecardSectionListProps & {
  pageStyle?: StyleProp<ViewStyle>;
  summary: ReactNode;
  stats: ReactNode;
};

/**
 * `tabLabel` is not used by the page itself. It stays among the element's props, where a tab
 * container can read it.
 */
type GolfPageProps = { tabLabel: TabDescriptor; style?: StyleProp<ViewStyle>; children: ReactNode };

const GolfPage = ({ style, children }: GolfPageProps) => <View style={style}>{children}</View>;

/** The pages of a round by name. */
export function getGolfPages({ pageStyle, summary, stats, ...scorecard }: GolfPagesParts) {
  // Read from the rest object instead of being taken out above, because the list needs `strings`
  // too.
  const { strings } = scorecard;
  // `key` repeats the name in the result, so the pages can be put into an array as they are.
  const newPage = (key: string, label: string, testID: string, content: ReactNode) => (
    <GolfPage key={key} style={pageStyle} tabLabel={{ name: label.toUpperCase(), testID }}>
      {content}
    </GolfPage>
  );
  const {
    golf_activity_detail_page__summary_label,
    golf_activity_detail_page__stats_label,
    golf_activity_detail_page__score_label,
  } = strings;
  return {
    summary: newPage("summary", golf_activity_detail_page__summary_label, "Summary", summary),
    golfStats: newPage("golfStats", golf_activity_detail_page__stats_label, "Golf Stats", stats),
    score: newPage(
      "score",
      golf_activity_detail_page__score_label,
      "Golf Score",
      <ScorecardSectionList {...scorecard} />,
    ),
  };
}
