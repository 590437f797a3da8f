/*
 * Draws an assistive card without an icon or subtitle. The header of the `KinetraCard` gets
 * nothing but the menu, while the title stands in the body above the text, so that both share a
 * column beside the optional picture.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraCard } from "@ui/Controls/Cards/KinetraCard";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { StyleSheet, View } from "react-native";
import type { AssistiveCardViewProps } from "./AssistiveCardViewProps";
import { CardMenu } from "./CardMenu";
import { CardPicture } from "./CardPicture";

export class TextBlockNoIconAssistiveCardView extends PureComponent<AssistiveCardViewProps> {
  override render() {
    // The card is given no `title` here: passing it on as well would hand the same words to the
    // header and the body.
    const { title, text, image, style } = this.props;
    this.componentWillRender();
    return (
      <KinetraCard
        headerChildren={<CardMenu {...this.props} style={undefined} />}
        hasBorderStrip
        style={style}
      >
        <View style={styles.body}>
          <View style={styles.texts}>
            <KinetraLabel testID="title" look="title" style={styles.title}>
              {title}
            </KinetraLabel>
            <KinetraLabel testID="text" look="body">
              {text}
            </KinetraLabel>
          </View>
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
 * Texts and picture have equal shares: 308 points inside the padding, less the gap of 8, make 150
 * for each. The picture is centred vertically, but the texts stay at the top through their own
 * `alignSelf`.
 */
const styles = StyleSheet.create({
  body: { flexDirection: "row", alignItems: "center", gap: 8, padding: 16, paddingTop: 24 },
  texts: { flex: 1, alignSelf: "flex-start", gap: 8 },
  title: { lineHeight: 20 },
  image: { flex: 1 },
});
