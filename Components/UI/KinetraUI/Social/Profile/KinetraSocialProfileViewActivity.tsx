/*
 * Shows one activity of the feed as a card. The card's presenter and view class come from the
 * function in the props, and a document without a card takes no space.
 */
import type { FeedDocument } from "@framework";
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { CardMargin } from "@ui/Controls/Cards/CardMargin";
import { Theme } from "@ui/Theme/Theme";
import { useState } from "react";
import { StyleSheet, View } from "react-native";

/**
 * Counted on both sides: a column 360 wide gives a card of 360 - 16 = 344.
 */
const MARGIN = 8;

type Props = {
  document: FeedDocument;
  createCardViewForDocument?(document: FeedDocument): PresenterAndView | undefined;
};

export function KinetraSocialProfileViewActivity({ document, createCardViewForDocument }: Props) {
  // The initializer runs once per mounted row, so new renders keep the same presenter.
  const [card] = useState(() => createCardViewForDocument?.(document));
  if (!card) return null;
  return (
    <CardMargin value={MARGIN}>
      <View style={[styles.card, { width: Theme.columnWidth() - 2 * MARGIN }]}>
        <Presented presenter={card.presenter} presentedComponent={card.presentedViewClass} />
      </View>
    </CardMargin>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: "center",
    marginVertical: 5,
    borderRadius: 5,
    backgroundColor: Theme.colors.common.surface,
  },
});
