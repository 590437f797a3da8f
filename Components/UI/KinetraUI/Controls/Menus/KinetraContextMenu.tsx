/*
 * Shows a round button that opens a popup menu over itself and reports the choice after the menu
 * has gone. A press starts open, which measures the button's frame and stores an anchor; the
 * anchor mounts the modal, whose onShow runs grow, and a timer then makes the entries touchable. A
 * choice, a press beside the menu and a close request all end in close, which stops timer and
 * measuring, shrinks the menu, clears the state and finally calls onItemSelected. One animated
 * value drives both the menu's scale and the button's opacity, so that the two swap places.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { IS_TEST_MODE, testProps } from "@ui/Binding/testProps";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import {
  Animated,
  Easing,
  Image,
  type ImageSourcePropType,
  Modal,
  type StyleProp,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from "react-native";
import { walksByKey } from "#phone/touch";
import { KinetraButton } from "../Buttons/KinetraButton";
import { spoken } from "../spoken";
import { KinetraContextMenuItem } from "./KinetraContextMenuItem";

export type ContextMenuEntry = { text: string; icon: ImageSourcePropType; testID?: string };

export type KinetraContextMenuProps = {
  items: ContextMenuEntry[];
  /** Called when the menu has closed, with the index of the chosen entry or -1. */
  onItemSelected(id: number): void;
  useDarkTheme?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * A non-null anchor mounts the modal; menuIsOpen follows later and lets touches through.
 */
type State = { anchor: { x: number; y: number } | null; menuIsOpen: boolean };

const DISMISSED = -1;
const DURATION = 100;
/** The menu opens under the finger. The second tap of a double tap must not choose an entry. */
const DOUBLE_TAP = 300;
const ICON_SIZE = 24;
const RIM = (Theme.roundButtonsSize - ICON_SIZE) / 2;

export class KinetraContextMenu extends PureComponent<KinetraContextMenuProps, State> {
  override state: State = { anchor: null, menuIsOpen: false };
  private readonly anim = new Animated.Value(0);
  private readonly frame = createRef<View>();
  private readonly menu = createRef<View>();
  /**
   * A field and not state, since callbacks must see the change at once and not after the next
   * render.
   */
  private isClosing = false;
  private opening?: ReturnType<typeof setTimeout>;
  private nextFrame = 0;

  override componentWillUnmount() {
    clearTimeout(this.opening);
    cancelAnimationFrame(this.nextFrame);
  }

  /** The menu stays where it is until it closes, even if the card below moves. */
  private open = () => {
    // Runs again on each frame until close cancels it, so the anchor follows a frame that moves.
    // The optional call ends the loop once the view is gone.
    this.frame.current?.measure((_x, _y, width, _height, pageX, y) => {
      // A measurement under way when close began may still answer; it must neither set the anchor
      // nor ask for another frame.
      if (this.isClosing) return;
      const x = pageX + width;
      const { anchor } = this.state;
      // Comparing first spares a render per frame while nothing moves.
      if (x !== anchor?.x || y !== anchor.y) this.setState({ anchor: { x, y } });
      this.nextFrame = requestAnimationFrame(this.open);
    });
  };

  private grow = () => {
    this.menu.current?.focus();
    Animated.timing(this.anim, {
      toValue: 1,
      duration: DURATION,
      easing: Easing.out(Easing.circle),
      useNativeDriver: true,
    }).start();
    // Until this fires, the entries ignore touches and pressBeside does nothing, but a close
    // request still works.
    this.opening = setTimeout(() => this.setState({ menuIsOpen: true }), DOUBLE_TAP);
  };

  private close = (id: number) => {
    // The first close wins: an Escape while the menu shrinks after a choice is not reported.
    if (this.isClosing) return;
    this.isClosing = true;
    // After a close within the first 300 ms the timer would otherwise set menuIsOpen with no menu
    // on the screen.
    clearTimeout(this.opening);
    cancelAnimationFrame(this.nextFrame);
    const shrunk = Animated.timing(this.anim, {
      toValue: 0,
      duration: DURATION,
      easing: Easing.in(Easing.circle),
      useNativeDriver: true,
    });
    shrunk.start(() =>
      this.setState({ anchor: null, menuIsOpen: false }, () => {
        this.isClosing = false;
        // Waits one more frame after the cleared state is committed, and reads the props then, so
        // that the current handler is called.
        requestAnimationFrame(() => this.props.onItemSelected(id));
      }),
    );
  };

  private dismiss = () => this.close(DISMISSED);

  private pressBeside = () => {
    if (this.state.menuIsOpen) this.dismiss();
  };

  private renderButton() {
    const { useDarkTheme, testID = "" } = this.props;
    const { anchor, menuIsOpen } = this.state;
    return (
      <KinetraButton
        highlight="opacity"
        aria-label={spoken.menu}
        aria-haspopup="menu"
        aria-expanded={anchor !== null}
        testID={menuIsOpen ? undefined : testID}
        onPress={this.open}
        style={useDarkTheme ? Theme.styles.buttonRoundDark : Theme.styles.buttonRound}
      >
        <Image source={useDarkTheme ? pictures.ic_more_white : pictures.ic_more} />
      </KinetraButton>
    );
  }

  /**
   * Here x is the right edge of the button's frame and y its top. On a screen 400 wide, x = 384
   * gives a right margin of 16, and the width limit of x - RIM keeps the menu's left edge at least
   * RIM away from the screen's.
   */
  private renderMenu({ x, y }: { x: number; y: number }) {
    const { menuIsOpen } = this.state;
    const scale = this.anim.interpolate({ inputRange: [0, 1], outputRange: [0.01, 1] });
    return (
      <Modal transparent aria-label={spoken.menu} onShow={this.grow} onRequestClose={this.dismiss}>
        <TouchableWithoutFeedback
          role="presentation"
          accessible={!IS_TEST_MODE}
          focusable={false}
          onPress={this.pressBeside}
        >
          <View {...(menuIsOpen && testProps("ContextMenuOverlay"))} style={styles.overlay}>
            <View style={[styles.aboveMenu, { height: y }]} />
            <Animated.View
              {...walksByKey}
              ref={this.menu}
              role="menu"
              tabIndex={-1}
              aria-label={spoken.menu}
              style={[
                styles.menu,
                !menuIsOpen && styles.untouchable,
                { marginRight: Theme.realScreenWidth - x, maxWidth: x - RIM, transform: [{ scale }] },
              ]}
            >
              {this.props.items.map(({ text, icon, testID }, id) => (
                <KinetraContextMenuItem
                  // biome-ignore lint/suspicious/noArrayIndexKey: an entry is its place in the menu
                  key={id}
                  id={id}
                  text={text}
                  icon={icon}
                  testID={menuIsOpen ? testID : undefined}
                  onPress={this.close}
                />
              ))}
            </Animated.View>
          </View>
        </TouchableWithoutFeedback>
      </Modal>
    );
  }

  /**
   * Without items, a placeholder of the button's size keeps the layout around it unchanged.
   */
  override render() {
    const { items, style } = this.props;
    const { anchor } = this.state;
    const opacity = this.anim.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
    this.componentWillRender();
    return (
      <Animated.View ref={this.frame} style={[{ opacity }, style]}>
        {items?.length ? this.renderButton() : <View style={styles.placeholder} />}
        {anchor && this.renderMenu(anchor)}
      </Animated.View>
    );
  }
}

/**
 * The overlay aligns its children to the right, which is the side that marginRight in renderMenu
 * counts from. The transform origin makes the menu grow out of the button's corner.
 */
const styles = StyleSheet.create({
  placeholder: { width: Theme.roundButtonsSize, height: Theme.roundButtonsSize },
  overlay: { flex: 1, alignItems: "flex-end" },
  untouchable: { pointerEvents: "none" },
  /** Shrinks if the menu would otherwise reach below the screen. */
  aboveMenu: { flexShrink: 1 },
  menu: {
    flexShrink: 0,
    outlineWidth: 0,
    paddingVertical: 4,
    backgroundColor: "#fffffff2",
    borderWidth: 1,
    borderColor: "#0000001a",
    borderRadius: 4,
    transformOrigin: "top right",
  },
});
