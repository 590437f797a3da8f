import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import type { TextBlockProps } from "./TextBlockPresenter";

export class TextBlockView extends PureComponent<TextBlockProps> {
  override render() {
    const { title, text, buttonText, onButtonPressed } = this.props;
    this.componentWillRender();
    return (
      <View style={styles.block}>
        <KinetraLabel testID="title" style={styles.title}>
          {title}
        </KinetraLabel>
        <KinetraLabel testID="text" style={styles.text}>
          {text}
        </KinetraLabel>
        {buttonText && onButtonPressed ? (
          <KinetraButton onPress={onButtonPressed} style={[Theme.styles.buttonTextPrimary, styles.button]}>
            {buttonText}
          </KinetraButton>
        ) : null}
      </View>
    );
  }
}

const fonts = KinetraFonts.getDefault();

const styles = StyleSheet.create({
  block: { marginHorizontal: 16, marginVertical: 8 },
  title: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 20, color: Theme.colors.common.text },
  text: {
    marginTop: 4,
    fontFamily: fonts.book,
    fontSize: 12,
    lineHeight: 18,
    color: Theme.colors.common.quietText,
  },
  button: { minWidth: 102, marginTop: 12, alignSelf: "center" },
});
