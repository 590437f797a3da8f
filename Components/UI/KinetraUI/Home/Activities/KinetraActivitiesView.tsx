/*
 * Draws the timeline as a list with month headers inside the filter drawer. Row positions are
 * computed from known heights and not measured, so the list can jump far ahead among thousands of
 * rows. Each header reports when it is shown, and the first sight of an older month asks the
 * presenter for more data. The handlers are fixed fields that read the props when called, so their
 * identity does not change from render to render.
 */
import type { FeedDocument } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import type { FeatureLine } from "@ui/FeatureComponent";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import { RefreshControl, SectionList, View } from "react-native";
import { FilterDrawer, type FilterDrawerProps } from "./Filter/FilterDrawer";
import { ActivityRow } from "./Rows/ActivityRow";
import { itemOffsets } from "./Rows/itemOffsets";
import { SectionHeader } from "./Rows/SectionHeader";
import type { SectionRows, Timeline } from "./Timeline/timelineRows";

export type KinetraActivitiesProps = Timeline &
  FilterDrawerProps & {
    isRefreshing: boolean;
    onRefresh(): void;
    createLineViewForDocument(document: FeedDocument): FeatureLine | undefined;
    /**
     * Height before text scaling, which getItemLayout applies. If it differs from the drawn
     * height, rows and scroll positions no longer agree.
     */
    getLineHeightForDocument(document: FeedDocument): number;
    onSelectLine(document: FeedDocument): void;
    /** Called when the month that began at `start` comes into view. */
    requestMoreData(start: Date): void;
    /**
     * Serves as the React key, so it must differ between rows and stay the same for a row that
     * stays.
     */
    rowKey(document: FeedDocument): string;
  };

/** Screens of rows that are drawn in advance, so that fast scrolling shows no gaps. */
const SCREENS = 11;
/** With the filter open, each tap changes the rows, so fewer are drawn in advance. */
const SCREENS_UNDER_PANEL = 1;

/** A list of activities, with a filter behind it. */
export class KinetraActivitiesView extends PureComponent<KinetraActivitiesProps> {
  private readonly list = createRef<SectionList<FeedDocument, SectionRows>>();
  /**
   * The highest section index seen so far. Sections run from new to old, so a higher index is an
   * older month, and -1 lets section 0 count too.
   */
  private oldestSection = -1;
  private offsets = itemOffsets(this.props.rowsForSections, this.props.getLineHeightForDocument);

  override shouldComponentUpdate(next: KinetraActivitiesProps, state: object) {
    // Renewed before the render that needs them, and only for a new array, which spares adding up
    // all heights on every update. Rows must therefore not be changed in place, or the offsets go
    // stale.
    if (next.rowsForSections !== this.props.rowsForSections)
      this.offsets = itemOffsets(next.rowsForSections, next.getLineHeightForDocument);
    return super.shouldComponentUpdate(next, state);
  }

  scrollToTop(animated: boolean) {
    // An empty list has no section 0 to scroll to.
    if (this.props.rowsForSections.length === 0) return;
    this.list.current?.scrollToLocation({ sectionIndex: 0, itemIndex: 0, animated });
  }

  /**
   * The index counts through the whole list, section headers and footers included, and not within
   * one section.
   */
  private readonly getItemLayout = (_: unknown, index: number) => {
    // The end of an item is the start of the next. With offsets 0, 30 and 110 and a text scale of
    // 1.5, index 1 gives offset 45 and length 120. Scaling here means that a new text scale needs
    // no new offsets.
    const [start, end] = this.offsets.slice(index, index + 2).map((offset) => offset * Theme.textScale());
    return { index, offset: start, length: end - start };
  };

  /**
   * The key of a section equals the name of its entry in `sections`, and that is how the header
   * finds its index.
   */
  private readonly renderSectionHeader = ({ section }: { section: SectionRows }) => (
    <SectionHeader
      title={section.key}
      index={this.props.sections.findIndex(({ name }) => name === section.key)}
      onShown={this.onSectionShown}
    />
  );

  private readonly onSectionShown = (index: number) => {
    // Scrolling back up shows newer months again, and those have been dealt with.
    if (index <= this.oldestSection) return;
    this.oldestSection = index;
    // The section of the prompt has no start and asks for nothing.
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

  /**
   * The footer is as high as the tab bar, so that the last row can be scrolled clear of it.
   */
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
          <RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} {...Theme.refreshColors} />
        }
        scrollIndicatorInsets={{ bottom: Theme.tabBarHeight() }}
        ListFooterComponent={<View style={{ height: Theme.tabBarHeight() }} />}
        initialNumToRender={11}
        windowSize={filterViewVisibility ? SCREENS_UNDER_PANEL : SCREENS}
        maxToRenderPerBatch={20}
        updateCellsBatchingPeriod={16}
        scrollEventThrottle={1}
      />
    );
  }

  override render() {
    const { filterPresenterAndView, filterViewVisibility, toggleRenderViewState } = this.props;
    const { showFilterButton, filterTitle, isFilterBadgeVisible, numberOfSelectedTypes } = this.props;
    this.componentWillRender();
    return (
      <FilterDrawer
        {...{ filterPresenterAndView, filterViewVisibility, toggleRenderViewState }}
        {...{ showFilterButton, filterTitle, isFilterBadgeVisible, numberOfSelectedTypes }}
      >
        {this.renderList()}
      </FilterDrawer>
    );
  }
}
