/*
 * Shows the days as a ring of bubbles under a title, with the callout and the chosen day's
 * activities in a list. render() works out the area for the bubbles, has placeOnRing() lay them
 * out, and gives the result to both the titles and DayBubbles. The bubbles are a sibling of the
 * fading content, so the fade doesn't touch them and they can set out from their places in the
 * week's graph. All data comes in through the props; the view itself keeps the opacity and the
 * rows' lines.
 */
import type { FeedDocument } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraBackButton } from "@ui/Controls/Buttons/KinetraBackButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import type { FeatureLine } from "@ui/FeatureComponent";
import { ActivityRow } from "@ui/Home/Activities/Rows/ActivityRow";
import { keepByDocument } from "@ui/Home/keepByDocument";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import { Animated, Easing, FlatList, StyleSheet, View } from "react-native";
import { takeFocus } from "#phone/focus";
import type { BubblePlacement } from "../Week/KinetraFitScoreGraph";
import { TODAY_INDEX } from "../Week/weekDays";
import { DayBubbles } from "./DayBubbles";
import { type DayCallout, KinetraFitScoreRecommendationHeader } from "./KinetraFitScoreRecommendationHeader";
import { placeOnRing } from "./ring";

export type KinetraFitScoreDayProps = {
  /** Empty until the week has been read. */
  values: number[];
  /**
   * Runs parallel to values: the same index means the same day.
   */
  formattedValues: string[];
  selectedIndex: number;
  /** The names of the last seven days. Today is the last one. */
  days: string[];
  initialBubblesXY: BubblePlacement[];
  /** Names of the zones, the lowest first. */
  typeStrings: string[];
  documents: FeedDocument[];
  callout: DayCallout | null;
  onExit(): void;
  onBubbleTapped(index: number): void;
  createLineViewForDocument(document: FeedDocument): FeatureLine | undefined;
  onSelectLine(document: FeedDocument): void;
};

const HEADER_HEIGHT = 56;
const FADE = 800;

const rowKey = ({ id }: FeedDocument) => id;

export class KinetraFitScoreDayView extends PureComponent<KinetraFitScoreDayProps> {
  private readonly page = createRef<View>();
  private readonly opacity = new Animated.Value(0.3);
  /**
   * The arrow function reads this.props when a line is made, so it calls the current callback and
   * not the first one.
   */
  private readonly lines = keepByDocument((document) => this.props.createLineViewForDocument(document));

  override componentDidMount() {
    // React sets refs before it calls componentDidMount, so the page's view is there.
    takeFocus(this.page.current!);
    Animated.timing(this.opacity, {
      toValue: 1,
      duration: FADE,
      easing: Easing.linear,
      useNativeDriver: false,
    }).start();
  }

  override componentWillUnmount() {
    // The page can be left before the 800 ms are over.
    this.opacity.stopAnimation();
  }

  private placements(width: number, height: number) {
    const { values, formattedValues, selectedIndex } = this.props;
    // The ring is laid out in the space below the header and then moved down by the header's
    // height. With a height of 400 the area is 344 high, and a bubble at y 16 ends up at 72.
    const area = { width, height: height - HEADER_HEIGHT };
    return placeOnRing(values, formattedValues, selectedIndex, area).map(({ xy: { x, y }, data }) => ({
      data,
      xy: { x, y: y + HEADER_HEIGHT },
    }));
  }

  /**
   * The dividing line is left out when there is a callout, since the rows may then be joined to it
   * by lines of their own.
   */
  private readonly renderRow = ({ item }: { item: FeedDocument }) => (
    <View style={!this.props.callout && styles.separated}>
      <ActivityRow document={item} line={this.lines.get(item)} onSelect={this.props.onSelectLine} />
    </View>
  );

  private renderTitles(placements: BubblePlacement[]) {
    const { selectedIndex, days, typeStrings, onExit } = this.props;
    // Undefined until the values arrive, which leaves the title blank. The check below compares
    // with undefined because 0 is a valid index: it is the lowest zone.
    const band = placements[selectedIndex]?.data.band;
    return (
      <View style={styles.header}>
        <KinetraBackButton useDarkTheme onPress={onExit} />
        <View role="heading" aria-live="polite" style={styles.titles}>
          <KinetraLabel look="strong" style={styles.title}>
            {band !== undefined && typeStrings[band]}
          </KinetraLabel>
          <KinetraLabel
            testID={selectedIndex === TODAY_INDEX ? "Today" : `Day_${selectedIndex}`}
            look="caption"
            style={styles.subtitle}
          >
            {days[selectedIndex]}
          </KinetraLabel>
        </View>
        <View style={styles.balance} />
      </View>
    );
  }

  override render() {
    const { documents, callout, days, formattedValues, ...bubbles } = this.props;
    this.componentWillRender();
    const isAside = Theme.isTurnedAside();
    // Turned aside, the bubbles take half the width and the height above the tab bar, and the list
    // stands beside them. Otherwise they take the full width and the upper half, so a screen of
    // 400 by 800 gives them 400 by 400.
    const width = Theme.screenWidth() / (isAside ? 2 : 1);
    const height = isAside ? Theme.screenHeight() - Theme.tabBarHeight() : Theme.screenHeight() / 2;
    // Empty as long as values is empty. DayBubbles isn't mounted until then, so it has targets
    // from the start of its animation.
    const placements = this.placements(width, height);
    return (
      <View ref={this.page} tabIndex={-1} style={[styles.page, styles.focused]}>
        <Animated.View style={[styles.page, isAside && styles.sideBySide, { opacity: this.opacity }]}>
          <View style={{ width, height }}>{this.renderTitles(placements)}</View>
          <FlatList
            data={documents}
            keyExtractor={rowKey}
            renderItem={this.renderRow}
            initialNumToRender={8}
            ListHeaderComponent={callout && <KinetraFitScoreRecommendationHeader {...callout} />}
            ListFooterComponent={<View style={styles.footer} />}
          />
        </Animated.View>
        {placements.length > 0 && (
          <DayBubbles
            start={bubbles.initialBubblesXY}
            placements={placements}
            selectedIndex={bubbles.selectedIndex}
            labels={days.map((day, index) => `${day} ${formattedValues[index]}`)}
            onBubbleTapped={bubbles.onBubbleTapped}
          />
        )}
      </View>
    );
  }
}

/**
 * The header is 40 high with a margin of 16, so it ends 56 from the top, which is HEADER_HEIGHT.
 * The balance style reserves an empty space opposite the back button to keep the titles in the
 * middle.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  sideBySide: { flexDirection: "row" },
  focused: { outlineWidth: 0 },
  header: { flexDirection: "row", alignItems: "center", margin: 16, height: HEADER_HEIGHT - 16 },
  titles: { flex: 1, alignItems: "center" },
  title: { color: Theme.colors.dark.text },
  subtitle: { marginTop: 2, color: Theme.colors.dark.quietText },
  balance: { width: Theme.roundButtonsSize },
  separated: { borderTopWidth: 1, borderColor: "rgba(255, 255, 255, 0.1)" },
  footer: { height: 80 },
});
