/*
 * Draws a card with a centred picture and, if there is a title, a label laid over it at a fixed
 * place.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { cardBox } from "./cardBox";

export type KinetraCardNoGoalsProps = {
  image: ImageSourcePropType;
  /**
   * An empty string counts as no title, and no label is rendered.
   */
  title?: string;
  style?: StyleProp<ViewStyle>;
};

export class KinetraCardNoGoals extends PureComponent<KinetraCardNoGoalsProps> {
  override render() {
    const { image, title, style } = this.props;
    this.componentWillRender();
    return (
      <View style={[cardBox, styles.card, style]}>
        <Image source={image} resizeMode="contain" style={styles.image} />
        {title ? (
          <KinetraLabel look="smallTitle" style={styles.title}>
            {title}
          </KinetraLabel>
        ) : null}
      </View>
    );
  }
}

/**
 * The title is positioned absolutely, 60 from the top and 24 from the left. It takes no room in
 * the layout, so the picture stays where it is with or without a title.
 */
const styles = StyleSheet.create({
  card: { flex: 1, alignItems: "center" },
  image: { marginTop: 24, marginBottom: 4, maxWidth: "100%" },
  title: { position: "absolute", top: 60, left: 24, width: 170, lineHeight: 16, textAlign: "center" },
});
