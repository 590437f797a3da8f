/*
 * Shows a card with its icon and titles in the header and a centred picture above the text. One
 * set of props feeds the card, its body and the menu in the header.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraCard } from "@ui/Controls/Cards/KinetraCard";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { StyleSheet, View } from "react-native";
import type { AssistiveCardViewProps } from "./AssistiveCardViewProps";
import { CardMenu } from "./CardMenu";
import { CardPicture } from "./CardPicture";

export class CenteredIllustrationAssistiveCardView extends PureComponent<AssistiveCardViewProps> {
  override render() {
    // The style places the whole card. It is reset to undefined for the menu, which would
    // otherwise receive it through the spread props.
    const { title, subtitle, icon, text, image, style } = this.props;
    this.componentWillRender();
    return (
      <KinetraCard
        title={title}
        subtitle={subtitle}
        icon={icon}
        headerChildren={<CardMenu {...this.props} style={undefined} />}
        style={style}
      >
        <View style={styles.body}>
          {image && <CardPicture image={image} />}
          <KinetraLabel testID="text" look="body" style={styles.text}>
            {text}
          </KinetraLabel>
        </View>
      </KinetraCard>
    );
  }
}

/**
 * The gap applies only between two children, so a card without a picture gets no extra space above
 * its text.
 */
const styles = StyleSheet.create({
  body: { alignItems: "center", justifyContent: "center", gap: 16, padding: 24, paddingTop: 8 },
  text: { textAlign: "center" },
});
