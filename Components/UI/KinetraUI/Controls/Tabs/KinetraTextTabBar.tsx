/*
 * Draws a row of text tabs in a light or dark theme, with a line under the selected one. It keeps
 * no selection itself: `currentPage` comes from the tab view, and a press goes back through
 * `goToPage`, which leads to a new drawing. Without props it draws an empty bar.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { TabButton } from "./TabButton";
import type { TabBarProps, TabDescriptor } from "./TabDescriptor";

/** All but `theme` is set by the tab view. */
export type KinetraTextTabBarProps = Partial<TabBarProps> & { theme?: "light" | "dark" };

export class KinetraTextTabBar extends PureComponent<KinetraTextTabBarProps> {
  /**
   * The tab's own handler runs first, but its result is neither awaited nor looked at, so the page
   * changes in any case.
   */
  private press(tab: TabDescriptor, index: number) {
    tab.onPress?.(index);
    this.props.goToPage?.(index);
  }

  override render() {
    const { tabs = [], currentPage, style, theme = "light" } = this.props;
    this.componentWillRender();
    // The passed style comes last, so the tab view can override the position when it lays the bar
    // over the pages.
    return (
      <View role="tablist" style={[styles.bar, themes[theme].bar, style]}>
        {tabs.map((tab, index) => {
          const isSelected = index === currentPage;
          // Picks the entry of the same name in both `styles` and `themes`, so each theme needs
          // both names.
          const look = isSelected ? "selected" : "unselected";
          return (
            <TabButton
              key={tab.name}
              label={tab.name}
              isSelected={isSelected}
              testID={tab.testID}
              onPress={() => this.press(tab, index)}
              // long names get more room, and none moves when it is selected
              style={[styles.tab, { flex: tab.name.length + 2 }]}
            >
              <KinetraLabel numberOfLines={1} style={[styles[look], themes[theme][look]]}>
                {tab.name}
              </KinetraLabel>
              {isSelected && <View style={styles.underline} />}
            </TabButton>
          );
        })}
      </View>
    );
  }
}

const fonts = KinetraFonts.getDefault();

/**
 * The underline is positioned absolutely, so it takes no room and the label stays in place when
 * selected.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", height: Theme.secondaryTabsHeight, borderTopWidth: 1 },
  tab: { justifyContent: "center", paddingHorizontal: 2 },
  selected: { fontFamily: fonts.bold, fontSize: 12, textAlign: "center" },
  unselected: { fontFamily: fonts.book, fontSize: 12, textAlign: "center" },
  underline: {
    position: "absolute",
    left: 16,
    right: 16,
    bottom: 0,
    height: 3,
    backgroundColor: Theme.colors.highlight,
  },
});

/**
 * In the light theme both states have the same colour; only the bold font and the underline tell
 * them apart.
 */
const themes = {
  light: StyleSheet.create({
    bar: { backgroundColor: "#ffffffe6", borderColor: Theme.colors.common.gray },
    selected: { color: Theme.colors.common.text },
    unselected: { color: Theme.colors.common.text },
  }),
  dark: StyleSheet.create({
    bar: { backgroundColor: Theme.colors.dark.surface, borderColor: "#ffffff1a" },
    selected: { color: Theme.colors.dark.text },
    unselected: { color: "#d3d3d3" },
  }),
};
