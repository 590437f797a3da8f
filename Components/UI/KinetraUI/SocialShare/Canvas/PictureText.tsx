/*
 * Draws the user's text as an editable field in the area that the layout leaves beside the panel.
 * What is typed lives in state and is reported through `onTextChanged`; `description` only sets
 * the first value, so changing it later has no effect. Layout events flow back into state: the
 * area's height limits the field to whole lines, and where text starts at the bottom, a hidden
 * label with the same look supplies the field's height.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { isLight } from "@ui/Theme/colors";
import { Theme } from "@ui/Theme/Theme";
import { type LayoutChangeEvent, StyleSheet, TextInput, View } from "react-native";
import type { OverlaySide, TextPosition } from "../Composer/choices";
import { getCanvasLayout } from "./canvasLayout";

export type PictureTextProps = {
  overlayTemplateSide: OverlaySide;
  /** The text at the beginning. */
  description: string;
  /**
   * Also the field's spoken name, and what the hidden label measures while there is no text.
   */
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
/**
 * Used both as line height and for rounding the room; the two must agree, or the field would end
 * in the middle of a line.
 */
const LINE = 36;
/** A field cuts off what reaches beyond its sides. */
const SHADOW = Theme.styles.textOnPicture.textShadowRadius;

type State = {
  text: string;
  /** The field ends between two lines. */
  room?: number;
  height?: number;
  /** How often typing has ended. */
  edits: number;
};

/** The text that the user writes on the picture. */
export class PictureText extends PureComponent<PictureTextProps, State> {
  override state: State = { text: this.props.description, edits: 0 };

  private readonly take = (text: string) => {
    this.setState({ text });
    this.props.onTextChanged(text);
  };

  private readonly focus = () => this.props.onTextFocused(true);
  /**
   * The count is the field's key, so React mounts a new field after each blur. The text survives
   * because it is held here and not in the field.
   */
  private readonly blur = () => {
    this.setState(({ edits }) => ({ edits: edits + 1 }));
    this.props.onTextFocused(false);
  };

  /**
   * Rounds down to whole lines: an area 250 high gives floor(250 / 36) * 36 = 216, which is six
   * lines.
   */
  private readonly measureRoom = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ room: Math.floor(nativeEvent.layout.height / LINE) * LINE });

  /**
   * The measured label ends in a zero-width space, so that a new line still without words counts
   * in the height.
   */
  private readonly measure = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ height: nativeEvent.layout.height });

  override render() {
    const { overlayTemplateSide, placeholderText, editableTextInput, fontFamily } = this.props;
    const { textColor: color, textOpacity: opacity, alignmentPosition: textAlign } = this.props;
    const { text, textStartsAtBottom } = getCanvasLayout(overlayTemplateSide);
    // Shared by label and field: the measured height fits only if both break their lines alike.
    // Light colours get a shadow to stand out from the photo.
    const look = [
      styles.text,
      isLight(color) && Theme.styles.textOnPicture,
      { fontFamily, color, textAlign },
    ];
    const { edits, room = "100%", height } = this.state;
    return (
      <View
        onLayout={this.measureRoom}
        style={[
          styles.area,
          text,
          { justifyContent: this.props.justifyContentForTypingArea },
          textStartsAtBottom && styles.atBottom,
        ]}
      >
        {/* A field does not grow with its text by itself: this one tells how high it is. */}
        {textStartsAtBottom && (
          <KinetraLabel
            aria-hidden
            allowFontScaling={false}
            onLayout={this.measure}
            style={[look, styles.twin]}
          >
            {`${this.state.text || placeholderText}\u200b`}
          </KinetraLabel>
        )}
        {/* A new field shows the beginning of a long text. The old one would stay where the user has scrolled it. */}
        <TextInput
          key={edits}
          multiline
          allowFontScaling={false}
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
          style={[look, styles.field, { opacity, maxHeight: room }, textStartsAtBottom && { height }]}
        />
      </View>
    );
  }
}

/**
 * The area reaches beyond its sides by SHADOW and the text is padded by the same amount, so the
 * words stay in place while their shadow gets room.
 */
const styles = StyleSheet.create({
  area: { position: "absolute", marginHorizontal: -SHADOW, flexDirection: "row", alignItems: "stretch" },
  atBottom: { alignItems: "flex-end" },
  text: {
    width: "100%",
    padding: 0,
    paddingHorizontal: SHADOW,
    fontSize: FONT_SIZE_INPUT_TEXT,
    lineHeight: LINE,
  },
  field: { height: "100%", outlineWidth: 0, resize: "none" } as object,
  twin: { position: "absolute", left: 0, bottom: 0, opacity: 0, pointerEvents: "none" },
});
