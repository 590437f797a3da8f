/*
 * Wraps one document's card in a frame that takes taps and passes on marks for measurement.
 */
import type { FeedDocument } from "@framework";
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { IS_TEST_MODE, testProps } from "@ui/Binding/testProps";
import { memo } from "react";
import { StyleSheet, TouchableOpacity } from "react-native";
import { type PerformanceMarks, ProfiledView } from "./ProfiledView";

type Props = {
  document: FeedDocument;
  /** Absent if no feature can show the document. */
  card?: PresenterAndView;
  onSelect(document: FeedDocument): void;
  onNeedsScrollToBeVisible(distance: number): void;
  marks?: PerformanceMarks;
};

/**
 * The frame draws again only if a prop is a different value, so callers have to pass lasting
 * callbacks and marks.
 */
export const LatestCard = memo(({ document, card, onSelect, onNeedsScrollToBeVisible, marks }: Props) => {
  if (!card) return null;
  const { id, type } = document;
  // Assistive cards are told apart by id, others by type: an assistive one with id a1 gives
  // card_a1. Outside test mode the card is one accessible element; in test mode its parts stay
  // reachable separately.
  return (
    <ProfiledView {...marks} {...testProps(`card_${type === "assistive" ? id : type}`)} style={styles.card}>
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
    </ProfiledView>
  );
});

const styles = StyleSheet.create({
  card: { marginTop: 16, marginHorizontal: 16 },
});
