/*
 * Lays out the whole window in layers: hidden extensions at the bottom, then the screens, the
 * visible extensions, and the loader and action overlay on top. The state holds the window size,
 * which is passed down through `WindowSize`, and whether the splash screen has gone.
 */
import { Dimensions, type ScaledSize, StatusBar, StyleSheet, View } from "react-native";
import { getPlatform } from "#phone/platform";
import { splashScreen } from "#phone/splash";
import { Presented } from "../Binding/Presented";
import type { PresenterAndView } from "../Binding/Presenter";
import { PureComponent } from "../Binding/PureComponent";
import { KinetraScreenBackground } from "../Controls/Containers/KinetraScreenBackground";
import { NavigatorView } from "../Navigation/KinetraNavigator";
import { Theme } from "../Theme/Theme";
import { WindowSize } from "../Theme/WindowSize";
import type { RootProps } from "./KinetraRootPresenter";

/** The phone's splash screen disappears after this time, even if no screen has been drawn. In milliseconds. */
const LONGEST_SPLASH = 30_000;

const Overlay = ({ presenter, presentedViewClass }: PresenterAndView) => (
  <Presented presenter={presenter} presentedComponent={presentedViewClass} />
);

type State = {
  window: ScaledSize;
  /** False below the phone's splash screen. */
  isOpen: boolean;
};

/**
 * Renders again when the window changes, when the splash screen goes, or when its presenter
 * supplies new props.
 */
export class KinetraRootView extends PureComponent<RootProps, State> {
  override state: State = { window: Dimensions.get("window"), isOpen: false };

  override componentDidMount() {
    setTimeout(() => splashScreen.hide(), LONGEST_SPLASH);
    void splashScreen.gone().then(() => this.setState({ isOpen: true }));
    // The bars are measured before the state is set, because `render` reads offsets from `Theme`
    // and would otherwise use those of the old window.
    Dimensions.addEventListener("change", async ({ window }) => {
      await Theme.measureBars();
      this.setState({ window });
    });
  }

  override render() {
    this.componentWillRender();
    const { kinetraNavigator, rootOverlay, actionOverlay, rootExtensions } = this.props;
    const isIos = getPlatform() === "ios";
    // On iOS the content begins below the status bar. Elsewhere the entry is `false`, which React
    // Native ignores in a style list.
    const belowStatusBar = [StyleSheet.absoluteFill, isIos && { top: Theme.contentVerticalOffset }];
    // Called once for each layer. An extension without `isHidden` counts as visible, so it is
    // drawn above the screens.
    const draw = (hidden: boolean) =>
      rootExtensions
        .filter(({ extension }) => (extension.isHidden?.() ?? false) === hidden)
        .map(({ extension, state }) => extension.renderRootExtension(state));
    // Order decides what covers what: the action overlay comes last and lies above the loader.
    // "box-none" lets touches pass through the overlay layer itself to the screens, while its
    // children can still take them.
    return (
      <WindowSize value={this.state.window}>
        <View style={styles.root}>
          <View style={StyleSheet.absoluteFill} aria-hidden>
            {draw(true)}
          </View>
          {isIos ? <StatusBar barStyle="light-content" backgroundColor="#000000" /> : null}
          <KinetraScreenBackground isPlain={!this.state.isOpen} style={belowStatusBar}>
            <View style={[styles.screens, Theme.isTablet && styles.tabletMargins]}>
              <NavigatorView navigator={kinetraNavigator} />
            </View>
          </KinetraScreenBackground>
          {draw(false)}
          <View style={belowStatusBar} pointerEvents="box-none">
            <Overlay {...rootOverlay} />
            <Overlay {...actionOverlay} />
          </View>
        </View>
      </WindowSize>
    );
  }
}

/**
 * The black root shows wherever no layer covers it, such as behind the iOS status bar.
 */
const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: "#000000" },
  screens: { flex: 1 },
  tabletMargins: { backgroundColor: "#333333" },
});
