/*
 * Draws the detail page: a chart above the tabs for summary and activities, or beside them when
 * the theme reports that the screen is turned aside. When the chart settles on a time, the
 * matching index in the documents is looked up and kept in the state, from which the list takes
 * its highlighted item and its first line. A time that the list does not reach yet is remembered
 * and looked up again when new documents arrive. The selected summary cell is also kept here and
 * reported through the props.
 */
import type { Picture } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton, type KinetraButtonProps } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraCloseButton } from "@ui/Controls/Buttons/KinetraCloseButton";
import { KinetraDiscreteChart } from "@ui/Controls/Charts/Periods/KinetraDiscreteChart";
import { KinetraScreenBackground } from "@ui/Controls/Containers/KinetraScreenBackground";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { spoken } from "@ui/Controls/spoken";
import { KinetraTabView } from "@ui/Controls/Tabs/KinetraTabView";
import { KinetraTextTabBar } from "@ui/Controls/Tabs/KinetraTextTabBar";
import type { TabDescriptor } from "@ui/Controls/Tabs/TabDescriptor";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import type { InsightDetailProps } from "./InsightDetailProps";
import { ItemsPage } from "./ItemsPage";
import { insightDetailPictures } from "./pictures";
import { SummaryPage } from "./SummaryPage";
import type { SummaryCell } from "./summaryCells";

type State = {
  selected: SummaryCell["id"] | null;
  /** Index in the list of the item that the chart points at. */
  position: number | undefined;
  /** Index of the item that the list shows first. */
  line: number | undefined;
};

type ActionProps = Pick<KinetraButtonProps, "testID" | "onPress"> & {
  icon: Picture;
  text?: string;
  /** Read out by screen readers if there is no text. */
  label?: string;
};

const PageAction = ({ icon, text, label, ...button }: ActionProps) => (
  <KinetraButton
    {...button}
    highlight="opacity"
    aria-label={label}
    style={[Theme.styles.topRight, styles.action]}
  >
    <View style={Theme.styles.buttonRoundDark}>
      <Image source={icon} style={styles.actionIcon} />
    </View>
    {text ? <KinetraLabel style={styles.actionText}>{text}</KinetraLabel> : null}
  </KinetraButton>
);

/**
 * Draws just its children; tabLabel is part of the props because render() gives each page its
 * tab's name and test ID.
 */
const Page = ({ children }: { tabLabel: TabDescriptor; children: ReactNode }) => (
  <View style={styles.content}>{children}</View>
);

/** A chart above a list. Moving one also moves the other. */
export class InsightDetailView extends PureComponent<InsightDetailProps, State> {
  override state: State = { selected: null, position: undefined, line: undefined };
  /** Before that, the chart moves by itself, and the list must not scroll along. */
  private hasBeenTouched = false;
  /** A time of the chart for which the list has no items yet. */
  private awaitedX?: number;

  override componentDidUpdate({ documents }: InsightDetailProps) {
    // The comparison of documents prevents a loop: onSnapToX may set the state, which leads back
    // here, but then with the same list.
    if (documents !== this.props.documents && this.awaitedX !== undefined) this.onSnapToX(this.awaitedX);
  }

  /**
   * Runs in the capture phase, before the chart gets the touch. The result false means that this
   * view does not claim the gesture, so the chart can still be dragged. Keyboard focus counts as a
   * touch too.
   */
  private readonly touch = () => {
    this.hasBeenTouched = true;
    return false;
  };

  private readonly onSnapToX = (x: number | undefined) => {
    const { documents, findDocumentIndexForTime, onEndOfDataReached } = this.props;
    const position = findDocumentIndexForTime(x);
    if (position === undefined) return;
    // An index equal to the length means that no loaded document is old enough: with 20 documents,
    // position 20 is awaited and 19 is not.
    this.awaitedX = position < documents.length ? undefined : x;
    // Called also when the item was found, so that more can be loaded ahead of need. awaitedX is
    // set before this, so documents that arrive in response are searched for that time.
    onEndOfDataReached(x);
    // While items are awaited, the old highlight and scroll position remain.
    if (this.awaitedX !== undefined) return;
    // The highlight is set in either case, but the list gets a line to scroll to only after the
    // user has touched the chart.
    this.setState({ position, line: this.hasBeenTouched ? position : undefined });
  };

  private readonly select = (cell: SummaryCell) => {
    // Read before setState and used for both calls, so the state and the presenter agree. Pressing
    // the selected cell again clears it.
    const isSelected = this.state.selected === cell.id;
    this.setState({ selected: isSelected ? null : cell.id });
    this.props.onSelectSummaryMetric(isSelected ? null : cell);
  };

  /**
   * The title keeps a minimum height of 60 + 12 times the text scale, 72 at a scale of 1, however
   * short it is. The touch handlers sit on a view around the chart, so they notice a gesture or
   * focus without taking it from the chart.
   */
  private renderChart() {
    const { title, previousPeriod, currentPeriod, chart, onPeriodChanged } = this.props;
    const isArea = chart.metricVisuals[0].chartType === "area";
    return (
      <View style={styles.chartHalf}>
        {this.renderActions()}
        <KinetraLabel
          role="heading"
          numberOfLines={2}
          style={[styles.title, { minHeight: 60 + 12 * Theme.textScale() }]}
        >
          {title}
        </KinetraLabel>
        <View style={styles.periods}>
          <View style={styles.previous}>
            {previousPeriod ? <Image source={pictures.ic_small_arrow_left} /> : null}
            <KinetraLabel look="note" style={styles.previousText}>
              {previousPeriod}
            </KinetraLabel>
          </View>
          <KinetraLabel look="note" style={styles.current}>
            {currentPeriod}
          </KinetraLabel>
        </View>
        <View onStartShouldSetResponderCapture={this.touch} onFocus={this.touch} style={styles.chart}>
          <KinetraDiscreteChart
            {...chart}
            label={title}
            primaryMetricIndex={0}
            colorTheme="dark"
            barWidth={5}
            showAxes
            isInteractive
            animateYScale
            showPreviousPeriod={false}
            extendPrimaryLineRight={!isArea}
            extendSecondaryLineRight={!isArea}
            onSnapToX={this.onSnapToX}
            onSectionChanged={onPeriodChanged}
            style={styles.chart}
          />
        </View>
      </View>
    );
  }

  private renderItems() {
    // The highlight is passed on as an id, not an index. The position was found in an earlier
    // state of the list, and if it lies beyond the present end, there is no highlight.
    const { documents, createLineViewForDocument, onSelectLine, onEndOfDataReached } = this.props;
    const { position, line } = this.state;
    return (
      <ItemsPage
        {...{ documents, createLineViewForDocument, onSelectLine, onEndOfDataReached }}
        line={line}
        highlighted={position === undefined ? undefined : documents[position]?.id}
      />
    );
  }

  /**
   * Both actions would sit in the same top right corner, so at most one is drawn, and the weight
   * button wins over help.
   */
  private renderActions() {
    const { onBack, logWeightButtonEnabled, logWeightText, onPressLogWeight, showHelpOption, onPressHelp } =
      this.props;
    return (
      <>
        <KinetraCloseButton useDarkTheme onPress={onBack} style={Theme.styles.topLeft} />
        {logWeightButtonEnabled ? (
          <PageAction
            testID="LogWeight"
            icon={insightDetailPictures.ic_weight_gray}
            text={logWeightText}
            onPress={onPressLogWeight}
          />
        ) : showHelpOption ? (
          <PageAction
            testID="SeekHelp"
            icon={insightDetailPictures.ic_help_gray}
            label={spoken.help}
            onPress={onPressHelp}
          />
        ) : null}
      </>
    );
  }

  override render() {
    // Without the activities list, the summary is the one page of the tab view.
    const { showActivitiesList, summaryTabName, activityTabName } = this.props;
    // React does not call a method of this name by itself, so render() has to.
    this.componentWillRender();
    return (
      <KinetraScreenBackground>
        <View style={[styles.page, Theme.isTurnedAside() && styles.sideBySide]}>
          {this.renderChart()}
          <KinetraTabView
            tabBarPosition="top"
            renderTabBar={() => <KinetraTextTabBar theme="dark" />}
            style={styles.half}
          >
            <Page key="Summary" tabLabel={{ name: summaryTabName, testID: "Summary" }}>
              <SummaryPage {...this.props} selected={this.state.selected} onSelect={this.select} />
            </Page>
            {showActivitiesList && (
              <Page key="Activity" tabLabel={{ name: activityTabName, testID: "Activity" }}>
                {this.renderItems()}
              </Page>
            )}
          </KinetraTabView>
        </View>
      </KinetraScreenBackground>
    );
  }
}

/**
 * Read when the module loads, because the style sheet below is built once at that time.
 */
const fonts = KinetraFonts.getDefault();

/**
 * Holds fixed values. What depends on the text scale or on the turned screen is added in the
 * render methods, so that it is worked out anew with each drawing.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  sideBySide: { flexDirection: "row" },
  half: { flex: 1 },
  /** In a lower chart, the numbers of the scale would overlap. */
  chartHalf: { flex: 1, minHeight: 224 },
  title: {
    paddingTop: 26,
    paddingHorizontal: 72,
    fontFamily: fonts.medium,
    fontSize: 16,
    color: Theme.colors.dark.text,
    textAlign: "center",
  },
  periods: {
    minHeight: 32,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 16,
    paddingHorizontal: 16,
  },
  previous: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 4 },
  previousText: { flexShrink: 1, color: Theme.colors.graphs.axisText },
  current: { flexShrink: 1, color: Theme.colors.highlight, textAlign: "right" },
  chart: { flex: 1 },
  content: { flex: 1, borderTopWidth: 1, borderColor: Theme.colors.dark.border },
  action: { alignItems: "center" },
  actionIcon: { width: 24, height: 24 },
  actionText: { marginTop: 4, fontSize: 10, color: Theme.colors.dark.quietText },
});
