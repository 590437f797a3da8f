/*
 * Draws one row of the list by joining a line's presenter with its view, and makes it touchable if
 * there are details to open. Because of memo, a row is drawn again only when its document, line or
 * onSelect is another object, so callers should keep these stable.
 */
import type { FeedDocument } from "@framework";
import { Presented } from "@ui/Binding/Presented";
import { testProps } from "@ui/Binding/testProps";
import type { FeatureLine } from "@ui/FeatureComponent";
import { Theme } from "@ui/Theme/Theme";
import { memo } from "react";
import { StyleSheet, TouchableHighlight, View } from "react-native";
import { getPlatform } from "#phone/platform";

type Props = {
  document: FeedDocument;
  /** Absent if no feature can show the document. */
  line?: FeatureLine;
  onSelect(document: FeedDocument): void;
};

export const ActivityRow = memo(({ document, line, onSelect }: Props) => {
  // The list still holds an item for this document, so an empty view takes its place.
  if (!line) return <View />;
  const { ui, hasDetails, testId } = line;
  const content = (
    <View style={styles.row}>
      <Presented presenter={ui.presenter} presentedComponent={ui.presentedViewClass} />
    </View>
  );
  // Without details there is nothing to open, so onSelect is never called for such a line.
  if (!hasDetails) return content;
  return (
    <TouchableHighlight {...testProps(testId)} onPress={() => onSelect(document)}>
      {content}
    </TouchableHighlight>
  );
});

const styles = StyleSheet.create({
  row: {
    backgroundColor: Theme.colors.common.surface,
    overflow: getPlatform() === "ios" ? "hidden" : "visible",
  },
});
