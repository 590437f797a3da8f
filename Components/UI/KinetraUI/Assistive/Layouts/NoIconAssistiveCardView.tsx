/*
 * Shows a card with the text first, then an optional picture and an optional control along the
 * bottom edge. The control arrives as a view class with separate props and is created here. The
 * border strip is left out when there is a control.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraCard } from "@ui/Controls/Cards/KinetraCard";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import type { ComponentType } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { AssistiveCardViewProps } from "./AssistiveCardViewProps";
import { CardMenu } from "./CardMenu";
import { CardPicture } from "./CardPicture";

export class NoIconAssistiveCardView extends PureComponent<AssistiveCardViewProps> {
  override render() {
    const { title, text, image, imageViewClass, imageViewProps, style } = this.props;
    // The cast leaves only the style visible to the type checker. The control's own props are
    // spread after that style, so a style among them would replace it.
    const Control = imageViewClass as ComponentType<{ style: StyleProp<ViewStyle> }> | undefined;
    this.componentWillRender();
    return (
      <KinetraCard
        title={title}
        headerChildren={<CardMenu {...this.props} style={undefined} />}
        hasBorderStrip={!Control}
        style={style}
      >
        <View style={styles.body}>
          <KinetraLabel testID="text" look="body" style={styles.text}>
            {text}
          </KinetraLabel>
          {image && <CardPicture image={image} />}
          {Control && <Control style={styles.control} {...imageViewProps} />}
        </View>
      </KinetraCard>
    );
  }
}

/**
 * The control is stretched to the full width and repeats the corner radius of the card, so that
 * its lower corners follow the card's shape.
 */
const styles = StyleSheet.create({
  body: { alignItems: "center" },
  text: { paddingHorizontal: 24, paddingBottom: 16, textAlign: "center" },
  control: {
    alignSelf: "stretch",
    height: 64,
    borderBottomLeftRadius: Theme.cardBorderRadius,
    borderBottomRightRadius: Theme.cardBorderRadius,
  },
});
