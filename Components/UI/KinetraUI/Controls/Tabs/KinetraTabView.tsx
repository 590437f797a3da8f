import { isEqual } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { cloneElement, type ReactElement, type ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { PageHolder } from "./PageHolder";
import { getPages, type TabBarProps, type TabDescriptor, type TabPage } from "./TabDescriptor";

export type KinetraTabViewProps = {
  tabBarPosition?: "top" | "bottom";
  initialPage?: number;
  /** The page to show. -1 leaves the choice to the user. */
  page?: number;
  renderTabBar?(): ReactElement;
  onPageChange?(index: number): void;
  /** Puts the bar on top of the pages. */
  insetTabBar?: boolean;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  tabBarStyle?: StyleProp<ViewStyle>;
  /** Each page has to describe its tab in the prop `tabLabel`. */
  children?: ReactNode;
};

type State = {
  /** Changes only when the new page has been drawn. Otherwise the first visit would show an empty page. */
  shownPage: number;
  children: ReactNode;
  pages: TabPage[];
  tabs: TabDescriptor[];
};

export class KinetraTabView extends PureComponent<KinetraTabViewProps, State> {
  override state: State = {
    shownPage: this.props.initialPage ?? 0,
    children: null,
    pages: [],
    tabs: [],
  };
  private currentPage = this.props.initialPage ?? 0;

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

  /** Keeps the same page on screen when pages are added or removed. */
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
    if (index === this.currentPage) return;
    this.currentPage = index;
    this.forceUpdate();
    this.props.onPageChange?.(index);
  };

  private showCurrentPage = () => this.setState({ shownPage: this.currentPage });

  private renderTabBar() {
    const { renderTabBar, tabBarPosition = "bottom", insetTabBar, tabBarStyle } = this.props;
    if (!renderTabBar) return null;
    return cloneElement(renderTabBar() as ReactElement<TabBarProps>, {
      goToPage: this.goToPage,
      tabs: this.state.tabs,
      currentPage: this.currentPage,
      style: insetTabBar ? StyleSheet.compose(insets[tabBarPosition], tabBarStyle) : tabBarStyle,
    });
  }

  override render() {
    const { pages, shownPage } = this.state;
    const isBarBelow = this.props.tabBarPosition !== "top";
    this.componentWillRender();
    return (
      <View style={[styles.container, isBarBelow && styles.barBelow, this.props.style]}>
        {this.renderTabBar()}
        <View style={[styles.pages, this.props.contentStyle]}>
          {pages.map((page, index) => (
            <PageHolder
              key={page.key}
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
  container: { flex: 1 },
  /**
   * The bar is drawn at the bottom but comes first in the page, so that a keyboard reaches it without going
   * through a long list.
   */
  barBelow: { flexDirection: "column-reverse" },
  pages: { flex: 1 },
});

const insets = StyleSheet.create({
  top: { position: "absolute", top: 0, left: 0, right: 0, zIndex: 1 },
  bottom: { position: "absolute", bottom: 0, left: 0, right: 0, zIndex: 1 },
});
