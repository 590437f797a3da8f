import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { type LayoutChangeEvent, StyleSheet, TextInput, View } from "react-native";
import type { OverlaySide, TextPosition } from "../Composer/choices";
import { getCanvasLayout } from "./canvasLayout";

export type PictureTextProps = {
  overlayTemplateSide: OverlaySide;
  /** The text at the beginning. */
  description: string;
  placeholderText: string;
  editableTextInput: boolean;
  fontFamily: string;
  textColor: string;
  textOpacity: number;
  alignmentPosition: TextPosition["position"];
  justifyContentForTypingArea: TextPosition["justifyContent"];
  onTextChanged(text: string): void;
  onTextFocused(isTyping: boolean): void;
};

const FONT_SIZE_INPUT_TEXT = 30;

type State = { text: string; height?: number };

/** The text that the user writes on the picture. */
export class PictureText extends PureComponent<PictureTextProps, State> {
  override state: State = { text: this.props.description };

  private readonly take = (text: string) => {
    this.setState({ text });
    this.props.onTextChanged(text);
  };

  private readonly focus = () => this.props.onTextFocused(true);
  private readonly blur = () => this.props.onTextFocused(false);

  private readonly measure = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ height: nativeEvent.layout.height });

  override render() {
    const { overlayTemplateSide, placeholderText, editableTextInput, fontFamily } = this.props;
    const { textColor: color, textOpacity: opacity, alignmentPosition: textAlign } = this.props;
    const { text, textStartsAtBottom } = getCanvasLayout(overlayTemplateSide);
    const look = [styles.text, { fontFamily, color, textAlign }];
    return (
      <View
        style={[
          styles.area,
          text,
          { justifyContent: this.props.justifyContentForTypingArea },
          textStartsAtBottom && styles.atBottom,
        ]}
      >
        {/* A field does not grow with its text by itself: this one tells how high it is. */}
        {textStartsAtBottom && (
          <KinetraLabel aria-hidden onLayout={this.measure} style={[look, styles.twin]}>
            {`${this.state.text || placeholderText}\u200b`}
          </KinetraLabel>
        )}
        <TextInput
          multiline
          autoCorrect={false}
          autoCapitalize="none"
          underlineColorAndroid="transparent"
          aria-label={placeholderText}
          value={this.state.text}
          placeholder={placeholderText}
          placeholderTextColor={color}
          editable={editableTextInput}
          onChangeText={this.take}
          onFocus={this.focus}
          onBlur={this.blur}
          style={[look, styles.field, { opacity }, textStartsAtBottom && { height: this.state.height }]}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  area: { position: "absolute", flexDirection: "row", alignItems: "stretch" },
  atBottom: { alignItems: "flex-end" },
  text: { width: "100%", padding: 0, fontSize: FONT_SIZE_INPUT_TEXT, lineHeight: 36 },
  field: { height: "100%", maxHeight: "100%", outlineWidth: 0, resize: "none" } as object,
  twin: { position: "absolute", left: 0, bottom: 0, opacity: 0, pointerEvents: "none" },
});
