import type { FeedDocument } from "@framework";
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import type { FeatureLine } from "@ui/FeatureComponent";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import {
  Animated,
  type LayoutChangeEvent,
  RefreshControl,
  ScrollView,
  SectionList,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
} from "react-native";
import { FilterButton } from "./Filter/FilterButton";
import { ActivityRow } from "./Rows/ActivityRow";
import { itemOffsets, SECTION_HEADER_HEIGHT } from "./Rows/itemOffsets";
import { SectionHeader } from "./Rows/SectionHeader";
import type { SectionRows, Timeline } from "./Timeline/timelineRows";

export type KinetraActivitiesProps = Timeline & {
  isRefreshing: boolean;
  onRefresh(): void;
  createLineViewForDocument(document: FeedDocument): FeatureLine | undefined;
  getLineHeightForDocument(document: FeedDocument): number;
  onSelectLine(document: FeedDocument): void;
  /** A month that began then has come on screen. */
  requestMoreData(start: Date): void;
  rowKey(document: FeedDocument): string;
  filterPresenterAndView: PresenterAndView | null;
  toggleRenderViewState(): void;
  numberOfSelectedTypes: number;
  filterViewVisibility: boolean;
  isFilterBadgeVisible: boolean;
  showFilterButton: boolean;
  filterTitle: string;
};

type State = {
  /** Null while the list slides. */
  isPanelUncovered: boolean | null;
};

const SLIDE_TIME = 300;
/** So many are drawn that a fling shows no gap. */
const SCREENS = 11;
/** Under the open panel every tap draws other rows. */
const SCREENS_UNDER_PANEL = 3;

/** The list of activities; it slides down to uncover the filter. */
export class KinetraActivitiesView extends PureComponent<KinetraActivitiesProps, State> {
  override state: State = { isPanelUncovered: false };
  private readonly list = createRef<SectionList<FeedDocument, SectionRows>>();
  private readonly top = new Animated.Value(0);
  private panelHeight = 0;
  private oldestSection = -1;
  private offsets = itemOffsets(this.props.rowsForSections, this.props.getLineHeightForDocument);

  override shouldComponentUpdate(next: KinetraActivitiesProps, state: State) {
    if (next.rowsForSections !== this.props.rowsForSections)
      this.offsets = itemOffsets(next.rowsForSections, next.getLineHeightForDocument);
    return super.shouldComponentUpdate(next, state);
  }

  override componentDidUpdate({ filterViewVisibility: wasVisible }: KinetraActivitiesProps) {
    const { filterViewVisibility: isVisible } = this.props;
    if (isVisible !== wasVisible) this.slideTo(isVisible ? this.panelHeight : 0);
  }

  scrollToTop(animated: boolean) {
    if (this.props.rowsForSections.length === 0) return;
    this.list.current?.scrollToLocation({ sectionIndex: 0, itemIndex: 0, animated });
  }

  private slideTo(top: number) {
    this.setState({ isPanelUncovered: null });
    Animated.timing(this.top, { toValue: top, duration: SLIDE_TIME, useNativeDriver: false }).start(
      ({ finished }) => finished && this.setState({ isPanelUncovered: top > 0 }),
    );
  }

  /** The panel is there only while it can be seen, so its height comes after the first press. */
  private readonly onPanelLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    if (height === this.panelHeight) return;
    this.panelHeight = height;
    if (this.props.filterViewVisibility) this.slideTo(height);
  };

  private readonly getItemLayout = (_: unknown, index: number) => {
    const offset = this.offsets[index];
    return { index, offset, length: this.offsets[index + 1] - offset };
  };

  private readonly renderSectionHeader = ({ section }: { section: SectionRows }) => (
    <SectionHeader
      title={section.key}
      index={this.props.sections.findIndex(({ name }) => name === section.key)}
      onShown={this.onSectionShown}
    />
  );

  private readonly onSectionShown = (index: number) => {
    if (index <= this.oldestSection) return;
    this.oldestSection = index;
    const start = this.props.sections[index]?.start;
    if (start) this.props.requestMoreData(start);
  };

  private readonly renderRow = ({ item }: { item: FeedDocument }) => (
    <ActivityRow
      document={item}
      line={this.props.createLineViewForDocument(item)}
      onSelect={this.props.onSelectLine}
    />
  );

  private renderList() {
    const { rowsForSections, rowKey, isRefreshing, onRefresh, filterViewVisibility } = this.props;
    return (
      <SectionList<FeedDocument, SectionRows>
        {...testProps("Activities")}
        ref={this.list}
        sections={rowsForSections}
        keyExtractor={rowKey}
        renderItem={this.renderRow}
        renderSectionHeader={this.renderSectionHeader}
        getItemLayout={this.getItemLayout}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshing}
            onRefresh={onRefresh}
            tintColor={Theme.colors.highlight}
            colors={["#ffffff"]}
            progressBackgroundColor={Theme.colors.highlight}
          />
        }
        ListFooterComponent={<View style={Theme.styles.primaryTabsSpacer} />}
        initialNumToRender={11}
        windowSize={filterViewVisibility ? SCREENS_UNDER_PANEL : SCREENS}
        maxToRenderPerBatch={20}
        updateCellsBatchingPeriod={16}
        scrollEventThrottle={1}
      />
    );
  }

  private renderPanel({ presenter, presentedViewClass }: PresenterAndView) {
    const isSeen = this.props.filterViewVisibility || this.state.isPanelUncovered !== false;
    if (!isSeen) return null;
    return (
      <View onLayout={this.onPanelLayout} style={styles.panel}>
        <ScrollView>
          <Presented presenter={presenter} presentedComponent={presentedViewClass} />
        </ScrollView>
      </View>
    );
  }

  override render() {
    const { filterPresenterAndView, filterViewVisibility: isOpen, toggleRenderViewState } = this.props;
    const { showFilterButton, filterTitle, isFilterBadgeVisible, numberOfSelectedTypes } = this.props;
    this.componentWillRender();
    return (
      <View style={styles.tab}>
        {filterPresenterAndView && this.renderPanel(filterPresenterAndView)}
        <Animated.View style={[styles.list, { transform: [{ translateY: this.top }] }]}>
          {showFilterButton && (
            <FilterButton
              title={filterTitle}
              isOpen={isOpen}
              isPanelUncovered={this.state.isPanelUncovered}
              count={isFilterBadgeVisible ? numberOfSelectedTypes : null}
              onPress={toggleRenderViewState}
            />
          )}
          {this.renderList()}
          {isOpen && (
            <TouchableWithoutFeedback
              {...testProps("Hide Filter Overlay")}
              accessible={false}
              onPress={toggleRenderViewState}
            >
              <View style={StyleSheet.absoluteFill} />
            </TouchableWithoutFeedback>
          )}
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  tab: {
    flex: 1,
    overflow: "hidden",
    backgroundColor: "#444444",
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
  },
  /** On a low screen it scrolls, so that the button that closes it stays above the tabs. */
  panel: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    maxHeight: Theme.screenHeight() - SECTION_HEADER_HEIGHT - Theme.primaryTabsHeight,
  },
  list: { flex: 1, backgroundColor: "#ffffff" },
});
