/*
 * Draws a line with a picture, a centred text below it and, if there is a title for it, a button.
 * The pictures are built once, when the module is loaded, and callers choose one by its key
 * instead of passing an image. The line has a fixed height that grows with the text scale, and the
 * picture takes the room that text and button leave.
 */
import { icon, type Picture } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { HEALTH_STORES } from "@ui/Me/healthStores";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import connect from "./Pictures/connect.svg?raw";
import connected from "./Pictures/connected.svg?raw";
import manLifting from "./Pictures/manLifting.svg";
import manRunning from "./Pictures/manRunning.svg";
import womanRunning from "./Pictures/womanRunning.svg";
import womanWalking from "./Pictures/womanWalking.svg";

const SIZE = { width: 200, height: 120 };
const scene = (uri: string): Picture => ({ uri, ...SIZE });
/**
 * The `?raw` imports hold the text of an SVG, which `icon` takes together with a colour, so one
 * drawing serves both health stores. The scenes are imported without `?raw` and go through
 * `scene`, which adds no colour.
 */
const inColour = (svg: string, colour: string) => icon(svg, colour, SIZE.width, SIZE.height);

export const PICTURES = {
  iosConnect: inColour(connect, HEALTH_STORES.ios.color),
  iosConnected: inColour(connected, HEALTH_STORES.ios.color),
  androidConnect: inColour(connect, HEALTH_STORES.android.color),
  androidConnected: inColour(connected, HEALTH_STORES.android.color),
  M1: scene(manLifting),
  M2: scene(manRunning),
  F1: scene(womanRunning),
  F2: scene(womanWalking),
};

export type EmptyActivitiesLineProps = {
  text: string;
  /**
   * An empty title counts as none. `Boolean` matters in `render`, since a bare empty string would
   * become a child of the `View`, where React Native accepts no text.
   */
  buttonTitle?: string;
  buttonAction?(): void;
  image: keyof typeof PICTURES;
};

const HEIGHT = 265;

export class EmptyActivitiesLineView extends PureComponent<EmptyActivitiesLineProps> {
  /**
   * This is the height before scaling, whereas `render` multiplies it: at a text scale of 1.2 the
   * line is 318 high.
   */
  static readonly fixedHeight = HEIGHT;

  override render() {
    const { text, buttonTitle, buttonAction, image } = this.props;
    this.componentWillRender();
    return (
      <View style={[styles.line, { height: HEIGHT * Theme.textScale() }]}>
        <View style={styles.picture}>
          <Image source={PICTURES[image]} resizeMode="contain" style={styles.image} />
        </View>
        <KinetraLabel look="largeBody" style={styles.text}>
          {text}
        </KinetraLabel>
        {Boolean(buttonTitle) && (
          <KinetraButton highlight="opacity" onPress={buttonAction} style={styles.button}>
            {buttonTitle}
          </KinetraButton>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  line: { alignItems: "center", paddingHorizontal: 32, paddingVertical: 20 },
  picture: { flex: 1, justifyContent: "center" },
  /** Shrinks if the text needs the room. */
  image: { ...SIZE, flexShrink: 1 },
  text: { lineHeight: 20, textAlign: "center" },
  button: {
    marginTop: 16,
    paddingHorizontal: 24,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: "#8a8a8a",
  },
});
