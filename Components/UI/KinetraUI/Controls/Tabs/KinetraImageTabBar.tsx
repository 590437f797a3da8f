/*
 * Draws a row of image tabs and shows their titles only if the widest one fits into a single tab's
 * share of the screen. A new set of titles is first drawn as an invisible ruler. Its layout event
 * stores the width in the state, and that brings the real bar. Presses go through the tab's own
 * handler before the page may change.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import { inHighContrast } from "#phone/platform";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { ImageTab, tabTitle } from "./ImageTab";
import type { TabBarProps, TabDescriptor } from "./TabDescriptor";

type State = { measuredTitles: string; widestTitle: number };

const MARGIN = 8;
/** Transparent space above the bar, into which a tab's own view may reach. */
const HEADROOM = 14;

/**
 * Tabs with their own component show no title and are left out. The joined string also serves to
 * notice a change of names.
 */
const getTitles = (tabs: TabDescriptor[]) =>
  tabs
    .filter((tab) => !tab.component)
    .map(({ name }) => name)
    .join("\n");

export class KinetraImageTabBar extends PureComponent<Partial<TabBarProps>, State> {
  override state: State = { measuredTitles: "", widestTitle: 0 };

  /**
   * Waits for the handler, whether it returns a value or a promise. Only exactly true keeps the
   * page; undefined or false lets it change.
   */
  private press = async ({ onPress }: TabDescriptor, index: number) => {
    if (onPress && (await onPress(index)) === true) return;
    this.props.goToPage?.(index);
  };

  /** Draws the titles invisibly, one below the other. */
  private measureTitles(titles: string) {
    // The key mounts a new label for each set of titles, so that a layout event comes even if the
    // size is unchanged.
    return (
      <KinetraLabel
        key={titles}
        aria-hidden
        style={styles.ruler}
        onLayout={({ nativeEvent }) =>
          this.setState({ measuredTitles: titles, widestTitle: nativeEvent.layout.width })
        }
      >
        {titles}
      </KinetraLabel>
    );
  }

  override render() {
    const { tabs = [], currentPage, style } = this.props;
    const { measuredTitles, widestTitle } = this.state;
    this.componentWillRender();
    const titles = getTitles(tabs);
    if (titles !== measuredTitles) return this.measureTitles(titles);
    // On a screen 360 wide, three tabs get (360 - 16) / 3, about 114.7 each, less the label
    // margins. Tabs with their own component count here too.
    const room = (Theme.screenWidth() - 2 * MARGIN) / tabs.length - 2 * Theme.tabsLabelMargin;
    const stripHeight = Theme.tabBarHeight();
    return (
      <View role="tablist" style={[styles.bar, { height: stripHeight + HEADROOM }, style]}>
        <View style={[styles.strip, { height: stripHeight }]} />
        {tabs.map((tab, index) => (
          <ImageTab
            // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place in the bar
            key={`tab${index}`}
            tab={tab}
            index={index}
            isSelected={index === currentPage}
            showsTitle={widestTitle <= room}
            onPress={this.press}
          />
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  ruler: { ...tabTitle, position: "absolute", opacity: 0 },
  bar: { flexDirection: "row", paddingHorizontal: MARGIN, pointerEvents: "box-none" },
  strip: {
    ...inHighContrast.likePage,
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: "#fffffffa",
    borderTopWidth: 1,
    borderColor: "#0000001a",
  },
});
