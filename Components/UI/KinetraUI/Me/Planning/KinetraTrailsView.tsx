/*
 * Shows the trails by section in a virtualised list, below a picture and a description or loader.
 * Rows get their line from the props and report a selection back through them. Picture and text
 * are the header of the list, so they scroll away with the rows and still show when there are
 * none.
 */
import type { FeedDocument } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { LoaderOrText } from "@ui/Controls/Loaders/LoaderOrText";
import type { FeatureLine } from "@ui/FeatureComponent";
import { ActivityRow } from "@ui/Home/Activities/Rows/ActivityRow";
import { SectionHeader } from "@ui/Home/Activities/Rows/SectionHeader";
import type { SectionRows } from "@ui/Home/Activities/Timeline/timelineRows";
import { Theme } from "@ui/Theme/Theme";
import { Image, RefreshControl, SectionList, StyleSheet, View } from "react-native";
import { graphic_trail } from "./trailPicture";

export type KinetraTrailsProps = {
  title: string;
  description: string;
  rowsForSections: SectionRows[];
  /** The first answer of all is still awaited. */
  isLoading: boolean;
  onRefresh(): void;
  /**
   * Called when a row is rendered, not for the whole list up front. An undefined line is passed on
   * to the row.
   */
  createLineViewForDocument(document: FeedDocument): FeatureLine | undefined;
  onSelectLine(document: FeedDocument): void;
  onBack(): void;
};

/**
 * Used for the first rendering and as the limit of each later batch, so a long list fills in
 * steps.
 */
const ROWS_AT_A_TIME = 8;

export class KinetraTrailsView extends PureComponent<KinetraTrailsProps> {
  /**
   * Like renderTitle a field, so the list gets the same function at every render and does not take
   * it for a change.
   */
  private readonly renderRow = ({ item }: { item: FeedDocument }) => (
    <ActivityRow
      document={item}
      line={this.props.createLineViewForDocument(item)}
      onSelect={this.props.onSelectLine}
    />
  );

  /**
   * indexOf compares by identity. This works because the list hands back the very objects it got
   * as sections; a copy would give -1.
   */
  private readonly renderTitle = ({ section }: { section: SectionRows }) => (
    <SectionHeader title={section.key} index={this.props.rowsForSections.indexOf(section)} />
  );

  /**
   * Without sections the content grows to the full height and centres the picture and text. With
   * sections the style is false, which React Native ignores.
   */
  override render() {
    const { title, description, rowsForSections, isLoading, onRefresh, onBack } = this.props;
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title={title} onBack={onBack} />
        <SectionList<FeedDocument, SectionRows>
          {...testProps("Trails")}
          sections={rowsForSections}
          keyExtractor={({ id }) => id}
          renderItem={this.renderRow}
          renderSectionHeader={this.renderTitle}
          stickySectionHeadersEnabled={false}
          initialNumToRender={ROWS_AT_A_TIME}
          maxToRenderPerBatch={ROWS_AT_A_TIME}
          refreshControl={
            <RefreshControl refreshing={false} onRefresh={onRefresh} tintColor={Theme.colors.highlight} />
          }
          ListHeaderComponent={
            <>
              <Image source={graphic_trail} resizeMode="cover" style={styles.picture} />
              <LoaderOrText isLoading={isLoading} text={description} />
            </>
          }
          contentContainerStyle={rowsForSections.length === 0 && styles.alone}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  picture: { width: "100%", height: 160 },
  alone: { flexGrow: 1, justifyContent: "center" },
});
