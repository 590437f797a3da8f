/*
 * Draws an assistive card whose title, subtitle and icon go into the header of a `KinetraCard`,
 * with the menu beside them. The body holds the text and, if there is an image, a picture to its
 * right.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraCard } from "@ui/Controls/Cards/KinetraCard";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { StyleSheet, View } from "react-native";
import type { AssistiveCardViewProps } from "./AssistiveCardViewProps";
import { CardMenu } from "./CardMenu";
import { CardPicture } from "./CardPicture";

export class TextBlockAssistiveCardView extends PureComponent<AssistiveCardViewProps> {
  override render() {
    // `style` belongs to the outer card. The menu gets the other props by spreading, so its
    // `style` is set to undefined after them; otherwise the card's style would be applied twice.
    const { title, subtitle, icon, text, image, style } = this.props;
    this.componentWillRender();
    return (
      <KinetraCard
        title={title}
        subtitle={subtitle}
        icon={icon}
        headerChildren={<CardMenu {...this.props} style={undefined} />}
        hasBorderStrip
        style={style}
      >
        <View style={styles.body}>
          <KinetraLabel testID="text" look="body" style={styles.text}>
            {text}
          </KinetraLabel>
          {image && (
            <View style={styles.image}>
              <CardPicture image={image} />
            </View>
          )}
        </View>
      </KinetraCard>
    );
  }
}

/**
 * Text and picture share the row 3 to 2: of 300 points inside the padding the text gets 180 and
 * the picture 120. Without a picture the text takes the full width.
 */
const styles = StyleSheet.create({
  body: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    padding: 16,
    paddingTop: 8,
  },
  text: { flex: 3 },
  image: { flex: 2 },
});
