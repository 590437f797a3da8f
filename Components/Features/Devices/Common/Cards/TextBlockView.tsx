/*
 * Shows a title with a text below it and, if there is something to press, a centred button. The
 * labels are rendered even when their strings are missing.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import type { TextBlockProps } from "./TextBlockPresenter";

export class TextBlockView extends PureComponent<TextBlockProps> {
  override render() {
    const { title, text, buttonText, onButtonPressed } = this.props;
    this.componentWillRender();
    // The button needs both a caption and a handler, so a caption without a handler shows nothing.
    // An empty caption also ends in null, which matters because React Native does not accept a
    // bare string directly inside a View.
    return (
      <View style={styles.block}>
        <KinetraLabel testID="title" look="title" style={styles.title}>
          {title}
        </KinetraLabel>
        <KinetraLabel testID="text" look="body" style={styles.text}>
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

const styles = StyleSheet.create({
  block: { marginHorizontal: 16, marginVertical: 8 },
  title: { lineHeight: 20 },
  text: { marginTop: 4, color: Theme.colors.common.quietText },
  button: { minWidth: 102, marginTop: 12, alignSelf: "center" },
});
