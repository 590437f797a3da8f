import type { FeedDocument } from "@framework";
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { IS_TEST_MODE, testProps } from "@ui/Binding/testProps";
import { memo } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";

type Props = {
  document: FeedDocument;
  /** Absent if no feature can show the document. */
  card?: PresenterAndView;
  onSelect(document: FeedDocument): void;
  onNeedsScrollToBeVisible(distance: number): void;
};

export const LatestCard = memo(({ document, card, onSelect, onNeedsScrollToBeVisible }: Props) => {
  if (!card) return null;
  const { id, type } = document;
  return (
    <View {...testProps(`card_${type === "assistive" ? id : type}`)} style={styles.card}>
      <TouchableOpacity
        role="link"
        accessible={!IS_TEST_MODE}
        activeOpacity={0.4}
        delayPressIn={100}
        onPress={() => onSelect(document)}
      >
        <Presented
          presenter={card.presenter}
          presentedComponent={card.presentedViewClass}
          additionalProps={{ onNeedsScrollToBeVisible }}
        />
      </TouchableOpacity>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { marginTop: 16, marginHorizontal: 16 },
});
