/*
 * Draws a card with a picture that suits the gender and, unless it is empty, a title below.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import { insightPictures } from "../Pictures/insightPictures";
import type { EmptyInsightsTileProps } from "./EmptyInsightsTilePresenter";

/**
 * The number modulo 2 picks the picture, so each list needs exactly two: 37 % 2 is 1, which gives
 * M the second one. The number is the second at which the data was made, so a later update, such
 * as one for a changed gender, can also switch between the first and second picture.
 */
const PICTURES = {
  M: [insightPictures.graphic_empty_gym1, insightPictures.graphic_empty_run1],
  F: [insightPictures.graphic_empty_run2, insightPictures.graphic_empty_walk1],
};

export class EmptyInsightsTileView extends PureComponent<EmptyInsightsTileProps> {
  override render() {
    const { title, gender, randomisingNumber } = this.props;
    this.componentWillRender();
    return (
      <View style={styles.card}>
        <Image source={PICTURES[gender][randomisingNumber % 2]} resizeMode="contain" style={styles.picture} />
        {title ? (
          <KinetraLabel look="smallTitle" style={styles.title}>
            {title}
          </KinetraLabel>
        ) : null}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: { alignItems: "center", borderRadius: 4, backgroundColor: Theme.colors.common.surface },
  picture: { marginTop: 100 },
  title: { marginTop: 16, marginHorizontal: 24, marginBottom: 40, textAlign: "center" },
});
