/*
 * Draws insight tiles in a section list, inside a drawer that holds the filter. Each row asks
 * createInsightTileForDocument for a presenter and a view, and keeps that pair while its document
 * is unchanged. A press leads back out through onSelectItem. Props that the list does not need go
 * on to the drawer.
 */
import type { FeedDocument } from "@framework";
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { SectionDivider } from "@ui/Controls/Forms/Rows/SectionDivider";
import { Theme } from "@ui/Theme/Theme";
import { createRef, memo, useMemo } from "react";
import { SectionList, StyleSheet, TouchableHighlight, View } from "react-native";
import { getPlatform } from "#phone/platform";
import { FilterDrawer, type FilterDrawerProps } from "../Activities/Filter/FilterDrawer";
import { SectionHeader } from "../Activities/Rows/SectionHeader";
import type { TrendsSection } from "./insightSections";

export type KinetraInsightsProps = FilterDrawerProps & {
  sections: TrendsSection[];
  createInsightTileForDocument(document: FeedDocument): PresenterAndView | undefined;
  onSelectItem(document: FeedDocument): void;
};

type TileProps = Pick<KinetraInsightsProps, "createInsightTileForDocument" | "onSelectItem"> & {
  document: FeedDocument;
};

/**
 * Compares only the documents, by content. A tile therefore keeps the callbacks of its last draw
 * even if the props bring new ones, so those callbacks have to stay usable.
 */
const Tile = memo(
  ({ document, createInsightTileForDocument, onSelectItem }: TileProps) => {
    // Another presenter on each draw would replace the one that Presented already shows. This hook
    // must stay above the early return, as hooks have to run in the same order each time.
    const tile = useMemo(
      () => createInsightTileForDocument(document),
      [createInsightTileForDocument, document],
    );
    // The row stays in the list, but shows nothing.
    if (!tile) return <View />;
    // Documents of other types, and insights with disabled details, cannot take the focus.
    const hasDetails = document.type === "insight" && !document.data.disableDetails;
    return (
      <TouchableHighlight
        {...testProps("Insight")}
        focusable={hasDetails}
        onPress={() => onSelectItem(document)}
      >
        <View style={styles.tile}>
          <Presented presenter={tile.presenter} presentedComponent={tile.presentedViewClass} />
        </View>
      </TouchableHighlight>
    );
  },
  (old, next) => !old.document.hasChanged(old.document, next.document),
);

/** Tiles that are drawn at first, enough for one screen. The others follow. */
const FIRST = 4;
/**
 * Each later batch may be three times as large as the first.
 */
const THEN = 12;

/** Tiles in sections, with a filter behind them. */
export class KinetraInsightsView extends PureComponent<KinetraInsightsProps> {
  private readonly list = createRef<SectionList<FeedDocument, TrendsSection>>();

  /**
   * With no sections there is no section 0 to scroll to, so the call is left out.
   */
  scrollToTop(animated: boolean) {
    if (this.props.sections.length)
      this.list.current?.scrollToLocation({ sectionIndex: 0, itemIndex: 0, animated });
  }

  /**
   * A field and not an inline function, so the list gets the same renderItem each time.
   */
  private readonly renderTile = ({ item }: { item: FeedDocument }) => {
    const { createInsightTileForDocument, onSelectItem } = this.props;
    return <Tile document={item} {...{ createInsightTileForDocument, onSelectItem }} />;
  };

  /**
   * Found by identity, so the section has to be one of the objects in the current props.
   */
  private readonly renderHeader = ({ section }: { section: TrendsSection }) => (
    <SectionHeader title={section.key} index={this.props.sections.indexOf(section)} />
  );

  override render() {
    // What is left in drawer are the filter's own props.
    const { sections, createInsightTileForDocument, onSelectItem, ...drawer } = this.props;
    this.componentWillRender();
    return (
      <FilterDrawer {...drawer}>
        <SectionList<FeedDocument, TrendsSection>
          {...testProps("Activities")}
          ref={this.list}
          sections={sections}
          // insights of the same time can have the same id
          keyExtractor={({ id }, index) => `${index} ${id}`}
          renderItem={this.renderTile}
          renderSectionHeader={this.renderHeader}
          ItemSeparatorComponent={SectionDivider}
          scrollIndicatorInsets={{ bottom: Theme.tabBarHeight() }}
          ListFooterComponent={<View style={{ height: Theme.tabBarHeight() }} />}
          stickySectionHeadersEnabled={false}
          initialNumToRender={FIRST}
          maxToRenderPerBatch={THEN}
        />
      </FilterDrawer>
    );
  }
}

/**
 * The platform is asked once, when the module is loaded.
 */
const styles = StyleSheet.create({
  tile: {
    backgroundColor: Theme.colors.common.surface,
    overflow: getPlatform() === "ios" ? "hidden" : "visible",
  },
});
