import { isEqual } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { Theme } from "@ui/Theme/Theme";
import { cloneElement, type ReactElement, type ReactNode } from "react";
import {
  Animated,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { PageHolder } from "./PageHolder";
import { getPages, type TabBarProps, type TabDescriptor, type TabPage } from "./TabDescriptor";

export type KinetraTabViewProps = {
  tabBarPosition?: "top" | "bottom";
  initialPage?: number;
  /** Where the owner wants the pages; -1 leaves them to the user. */
  page?: number;
  renderTabBar?(): ReactElement;
  onPageChange?(index: number): void;
  /** The bar floats over the pages. */
  insetTabBar?: boolean;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  tabBarStyle?: StyleProp<ViewStyle>;
  /** Each page describes its tab in a property `tabLabel`. */
  children?: ReactNode;
};

type State = {
  width: number;
  /** Follows the current page as soon as that is drawn, so that a first visit shows no gap. */
  shownPage: number;
  children: ReactNode;
  pages: TabPage[];
  tabs: TabDescriptor[];
};

export class KinetraTabView extends PureComponent<KinetraTabViewProps, State> {
  override state: State = {
    width: Theme.screenWidth(),
    shownPage: this.props.initialPage ?? 0,
    children: null,
    pages: [],
    tabs: [],
  };
  private currentPage = this.props.initialPage ?? 0;
  private readonly position = new Animated.Value(this.currentPage);

  static getDerivedStateFromProps({ children }: KinetraTabViewProps, state: State) {
    if (children === state.children) return null;
    const pages = getPages(children);
    const tabs = pages.map(({ props }) => props.tabLabel);
    return { children, pages, tabs: isEqual(tabs, state.tabs) ? state.tabs : tabs };
  }

  override componentDidUpdate(previous: KinetraTabViewProps, { pages }: State) {
    const { page = -1 } = this.props;
    if (previous !== this.props && page >= 0) this.goToPage(page);
    else if (pages !== this.state.pages) this.followPage(pages[this.currentPage]);
  }

  /** The page on screen stays there while others come and go. */
  private followPage(shown?: TabPage) {
    const { pages } = this.state;
    const place = pages.findIndex(({ key }) => key === shown?.key);
    const index = place < 0 ? Math.min(this.currentPage, pages.length - 1) : place;
    if (index >= 0 && index !== this.currentPage) this.goToPage(index);
  }

  getCurrentPage() {
    return this.currentPage;
  }

  goToPage = (index: number) => {
    this.position.setValue(index);
    if (index === this.currentPage) return;
    this.currentPage = index;
    this.forceUpdate();
    this.props.onPageChange?.(index);
  };

  private showCurrentPage = () => this.setState({ shownPage: this.currentPage });

  private keepWidth = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ width: nativeEvent.layout.width });

  private renderTabBar() {
    const { renderTabBar, tabBarPosition = "bottom", insetTabBar, tabBarStyle } = this.props;
    if (!renderTabBar) return null;
    const { width, tabs } = this.state;
    return cloneElement(renderTabBar() as ReactElement<TabBarProps>, {
      goToPage: this.goToPage,
      tabs,
      scrollValue: this.position,
      containerWidth: width,
      style: insetTabBar ? StyleSheet.compose(insets[tabBarPosition], tabBarStyle) : tabBarStyle,
    });
  }

  override render() {
    const { width, pages, shownPage } = this.state;
    const isBarBelow = this.props.tabBarPosition !== "top";
    this.componentWillRender();
    return (
      <View
        style={[styles.container, isBarBelow && styles.barBelow, this.props.style]}
        onLayout={this.keepWidth}
      >
        {this.renderTabBar()}
        <View
          style={[
            styles.pages,
            { width: width * Math.max(1, pages.length), transform: [{ translateX: -shownPage * width }] },
            this.props.contentStyle,
          ]}
        >
          {pages.map((page, index) => (
            <PageHolder
              key={page.key}
              width={width}
              isCurrent={index === this.currentPage}
              isShown={index === shownPage}
              onReady={this.showCurrentPage}
            >
              {page}
            </PageHolder>
          ))}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  /** No script, and no focus in a page beside, may scroll it sideways. */
  container: { flex: 1, overflow: "clip" as "hidden" },
  /** Where it stands below, the bar still comes first: a keyboard need not go through a long page to get there. */
  barBelow: { flexDirection: "column-reverse" },
  pages: { flex: 1, flexDirection: "row" },
});

const insets = StyleSheet.create({
  top: { position: "absolute", top: 0, left: 0, right: 0, zIndex: 1 },
  bottom: { position: "absolute", bottom: 0, left: 0, right: 0, zIndex: 1 },
});
