/*
 * Draws a row of picture tiles that scrolls sideways: one for the photo, one for the text, and a
 * group for the side of the panel. The tiles hold no state. What is switched on comes from the
 * props, and a press goes straight to the owner's handler.
 */
import type { Picture, StringTable } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { spoken } from "@ui/Controls/spoken";
import { Theme } from "@ui/Theme/Theme";
import { Image, ScrollView, StyleSheet, TouchableOpacity } from "react-native";
import { getScale } from "../Canvas/canvasLayout";
import { OVERLAY_SIDE, type OverlaySide } from "./choices";
import { templates } from "./sharePictures";

type Props = {
  strings: StringTable;
  hasPhoto: boolean;
  visibleTextInput: boolean;
  overlayTemplateSide: OverlaySide;
  onChooseImage(): void;
  onEnterMessage(): void;
  onOverlaySideChanged(side: OverlaySide): void;
};

/**
 * The order here is the order on the screen. `name` is a key of `spoken`, not a text to show, and
 * `testID` is present just where an entry has one.
 */
const SIDES = [
  { side: OVERLAY_SIDE.LEFT, template: templates.left, name: "left" },
  { side: OVERLAY_SIDE.RIGHT, template: templates.right, name: "right", testID: "OverlayRightSideButton" },
  { side: OVERLAY_SIDE.TOP, template: templates.top, name: "top" },
  { side: OVERLAY_SIDE.BOTTOM, template: templates.bottom, name: "bottom" },
  { side: OVERLAY_SIDE.NONE, template: templates.none, name: "none" },
] as const;

type TileProps = {
  picture: { on: Picture; off: Picture };
  isOn: boolean;
  name: string;
  /**
   * "radio" is for tiles of which one is chosen at a time. Without a role the tile is a button.
   */
  role?: "button" | "radio";
  testID?: string;
  onPress(): void;
};

/**
 * Swaps between two pictures to show its state. `aria-checked` is set for radio tiles alone,
 * because a plain button has no checked state to announce. The size follows the canvas: a scale of
 * 1.5 makes a tile 96 wide and high.
 */
function Tile({ picture, isOn, name, role = "button", testID, onPress }: TileProps) {
  const size = 64 * getScale();
  return (
    <TouchableOpacity
      {...(testID && testProps(testID))}
      role={role}
      aria-label={name}
      aria-checked={role === "radio" ? isOn : undefined}
      onPress={onPress}
    >
      <Image source={isOn ? picture.on : picture.off} style={{ width: size, height: size }} />
    </TouchableOpacity>
  );
}

/** Chooses the photo, the text and the side of the panel. */
export class Toolbar extends PureComponent<Props> {
  override render() {
    // `hasPhoto` and `visibleTextInput` light up the first two tiles, which remain plain buttons:
    // pressing the photo tile again opens the choice again, it does not remove the photo.
    const { strings, hasPhoto, visibleTextInput, overlayTemplateSide, onOverlaySideChanged } = this.props;
    const { onChooseImage, onEnterMessage } = this.props;
    return (
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.bar}
        contentContainerStyle={[styles.row, { gap: 12 * getScale() }]}
      >
        <Tile
          picture={templates.camera}
          isOn={hasPhoto}
          name={strings.social_sharing_page__choose_image_title}
          onPress={onChooseImage}
        />
        <Tile
          picture={templates.text}
          isOn={visibleTextInput}
          name={strings.social_sharing_placeholder}
          testID="EnterTextButton"
          onPress={onEnterMessage}
        />
        {SIDES.map(({ side, template, name, ...ids }) => (
          <Tile
            key={side}
            role="radio"
            picture={template}
            isOn={overlayTemplateSide === side}
            name={spoken[name]}
            {...ids}
            onPress={() => onOverlaySideChanged(side)}
          />
        ))}
      </ScrollView>
    );
  }
}

/**
 * A `ScrollView` grows into free room by default. With `flexGrow` 0 the bar stays as high as its
 * tiles.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0, borderBottomWidth: 1, borderBottomColor: Theme.colors.common.gray },
  row: { paddingHorizontal: 8, paddingVertical: 8 },
});
