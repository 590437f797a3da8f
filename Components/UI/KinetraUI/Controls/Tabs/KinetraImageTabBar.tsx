import { PureComponent } from "@ui/Binding/PureComponent";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import { ImageTab } from "./ImageTab";
import type { TabBarProps, TabDescriptor } from "./TabDescriptor";
import { TitleRuler } from "./TitleRuler";

type State = {
  /** Null until the titles have been measured. */
  widestTitle: number | null;
  measuredFor: string;
};

const MARGIN = 8;
/** Transparent space above the bar, into which a tab's own view may reach. */
const HEADROOM = 14;

const getTitles = (tabs: TabDescriptor[]) => tabs.filter((tab) => !tab.component).map(({ name }) => name);

export class KinetraImageTabBar extends PureComponent<Partial<TabBarProps>, State> {
  override state: State = { widestTitle: null, measuredFor: "" };

  static getDerivedStateFromProps({ tabs = [], containerWidth }: Partial<TabBarProps>, state: State) {
    const measuredFor = JSON.stringify([containerWidth, getTitles(tabs)]);
    return measuredFor === state.measuredFor ? null : { measuredFor, widestTitle: null };
  }

  private press = async ({ onPress }: TabDescriptor, index: number) => {
    if (onPress && (await onPress(index)) === true) return;
    this.props.goToPage?.(index);
  };

  override render() {
    const { tabs = [], currentPage, containerWidth = 0, style } = this.props;
    const { widestTitle, measuredFor } = this.state;
    this.componentWillRender();
    if (widestTitle === null)
      return (
        <TitleRuler
          key={measuredFor}
          titles={getTitles(tabs)}
          containerWidth={containerWidth}
          onMeasure={(width) => this.setState({ widestTitle: width })}
        />
      );
    const room = (containerWidth - 2 * MARGIN) / tabs.length - 2 * Theme.tabsLabelMargin;
    const allTitlesFit = widestTitle <= room;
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
            showsTitle={allTitlesFit}
            onPress={this.press}
          />
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", paddingHorizontal: MARGIN, pointerEvents: "box-none" },
  strip: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: "#fffffffa",
    borderTopWidth: 1,
    borderColor: "#0000001a",
  },
});
