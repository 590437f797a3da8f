import type { FeedDocument } from "@framework";
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { useState } from "react";
import { StyleSheet, View } from "react-native";

type Props = {
  document: FeedDocument;
  createCardViewForDocument?(document: FeedDocument): PresenterAndView | undefined;
};

export function KinetraSocialProfileViewActivity({ document, createCardViewForDocument }: Props) {
  const [card] = useState(() => createCardViewForDocument?.(document));
  if (!card) return null;
  return (
    <View style={styles.card}>
      <Presented presenter={card.presenter} presentedComponent={card.presentedViewClass} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginVertical: 5, marginHorizontal: 8, borderRadius: 5, backgroundColor: "#ffffff" },
});
