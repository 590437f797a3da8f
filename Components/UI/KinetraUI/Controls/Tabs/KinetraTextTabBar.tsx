import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Animated, StyleSheet, View } from "react-native";
import { CrossFade } from "./CrossFade";
import { TabButton } from "./TabButton";
import { getTabOpacities, type TabBarProps, type TabDescriptor } from "./TabDescriptor";

/** All but `theme` is set by the tab view. */
export type KinetraTextTabBarProps = Partial<TabBarProps> & { theme?: "light" | "dark" };

export class KinetraTextTabBar extends PureComponent<KinetraTextTabBarProps> {
  private press(tab: TabDescriptor, index: number) {
    tab.onPress?.(index);
    this.props.goToPage?.(index);
  }

  override render() {
    const { tabs = [], scrollValue, containerWidth = 0, style, theme = "light" } = this.props;
    this.componentWillRender();
    if (!scrollValue) return null;
    const share = containerWidth / tabs.length;
    const translateX = scrollValue.interpolate({ inputRange: [0, 1], outputRange: [0, share] });
    return (
      <View role="tablist" style={[styles.bar, themes[theme].bar, style]}>
        {tabs.map((tab, index) => (
          <TabButton
            key={tab.name}
            index={index}
            position={scrollValue}
            label={tab.name}
            testID={tab.testID}
            onPress={() => this.press(tab, index)}
            style={styles.tab}
          >
            <CrossFade
              {...getTabOpacities(scrollValue, index)}
              activeStyle={[styles.active, themes[theme].active]}
              inactiveStyle={[styles.inactive, themes[theme].inactive]}
            >
              {tab.name}
            </CrossFade>
          </TabButton>
        ))}
        <Animated.View style={[styles.underline, { width: share - 32, transform: [{ translateX }] }]} />
      </View>
    );
  }
}

const fonts = KinetraFonts.getDefault();

const styles = StyleSheet.create({
  bar: { flexDirection: "row", height: Theme.secondaryTabsHeight, borderTopWidth: 1 },
  tab: { flex: 1, justifyContent: "center", paddingHorizontal: Theme.tabsLabelMargin },
  active: { fontFamily: fonts.bold, fontSize: 12 },
  inactive: { fontFamily: fonts.book, fontSize: 12 },
  underline: {
    position: "absolute",
    left: 16,
    bottom: 0,
    height: 3,
    backgroundColor: Theme.colors.highlight,
  },
});

const themes = {
  light: StyleSheet.create({
    bar: { backgroundColor: "#ffffffe6", borderColor: Theme.colors.common.gray },
    active: { color: Theme.colors.common.text },
    inactive: { color: Theme.colors.common.text },
  }),
  dark: StyleSheet.create({
    bar: { backgroundColor: Theme.colors.dark.surface, borderColor: "#ffffff1a" },
    active: { color: Theme.colors.dark.text },
    inactive: { color: "#d3d3d3" },
  }),
};
