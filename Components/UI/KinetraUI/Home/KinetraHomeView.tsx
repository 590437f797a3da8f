/*
 * Shows the tabs in a pager and settles with the presenter whether a tap may change the page. Taps
 * come in through press, calls from the presenter through goToPage; both ask the tab's onPress
 * first and then onPageChange by way of enter. The refs in pages lead from a tab's id to the drawn
 * page, which enter needs in order to scroll it to its top.
 */
import { createRef } from "react";
import { View } from "react-native";
import { getPlatform } from "#phone/platform";
import { Presented } from "../Binding/Presented";
import { PureComponent } from "../Binding/PureComponent";
import { KinetraImageTabBar } from "../Controls/Tabs/KinetraImageTabBar";
import { KinetraTabView } from "../Controls/Tabs/KinetraTabView";
import type { TabDescriptor } from "../Controls/Tabs/TabDescriptor";
import { pictures } from "../Pictures/pictures";
import { Theme } from "../Theme/Theme";
import { type HomeTabEntry, type HomeTabId, tabLooks } from "./Tabs/HomeTabEntry";

export type KinetraHomeProps = {
  tabs: HomeTabEntry[];
  onPageChange(index: number): Promise<boolean>;
};

type ScrollingPage = { scrollToTop?(animated: boolean): void };
type PageProps = { tabLabel: TabDescriptor; tab: HomeTabEntry; keep(page: Presented | null): void };

function Page({ tab, keep }: PageProps) {
  const { presenter, presentedViewClass } = tab.page;
  const page = <Presented ref={keep} presenter={presenter} presentedComponent={presentedViewClass} />;
  return Theme.isTablet ? <View style={Theme.tabletPaddedContentStyle()}>{page}</View> : page;
}

export class KinetraHomeView extends PureComponent<KinetraHomeProps> {
  private readonly pager = createRef<KinetraTabView>();
  private readonly pages = new Map<HomeTabId, Presented | null>();

  async goToPage(page: HomeTabId | number) {
    const index = typeof page === "number" ? page : this.props.tabs.findIndex(({ id }) => id === page);
    // An id without a tab, such as the score's while it is disabled, gives -1 and is ignored. A
    // tab whose onPress gives true has dealt with the request itself.
    if (index < 0 || this.props.tabs[index].onPress?.()) return;
    this.pager.current?.goToPage(index);
    await this.enter(index);
  }

  /** Completes with true to stay on the current page. */
  private press = async (index: number) => {
    if (this.props.tabs[index].onPress?.()) return true;
    // enter gives true when the change went through, which is the opposite of what press has to
    // answer.
    return !(await this.enter(index));
  };

  private async enter(index: number) {
    // Taken before the wait, so that index still fits this list if new tabs arrive meanwhile.
    const { tabs, onPageChange } = this.props;
    if (!(await onPageChange(index))) return false;
    // The pager stands on index already when the open tab is tapped again; then the page scrolls
    // up. On iOS this step is left out.
    if (getPlatform() === "ios" || index !== this.pager.current?.getCurrentPage()) return true;
    const page = this.pages.get(tabs[index].id)?.getPresentedComponent() as ScrollingPage | null | undefined;
    page?.scrollToTop?.(true);
    return true;
  }

  private renderPage(tab: HomeTabEntry) {
    const { icon, activeIcon, testID } = tabLooks[tab.id];
    const tabLabel: TabDescriptor = {
      name: tab.tabLabel ?? "",
      "aria-label": tab["aria-label"] ?? tab.tabLabel,
      testID,
      onPress: this.press,
      icon: icon && pictures[icon],
      activeIcon: activeIcon && pictures[activeIcon],
      component: tab.tabComponent,
      componentProps: tab.tabProps,
    };
    return <Page key={tab.id} tabLabel={tabLabel} tab={tab} keep={(page) => this.pages.set(tab.id, page)} />;
  }

  override render() {
    const { tabs } = this.props;
    this.componentWillRender();
    if (!tabs.length) return null;
    return (
      <KinetraTabView
        ref={this.pager}
        insetTabBar
        tabBarStyle={{ marginHorizontal: Theme.tabletContentHorizontalPadding() }}
        renderTabBar={() => <KinetraImageTabBar />}
      >
        {tabs.map((tab) => this.renderPage(tab))}
      </KinetraTabView>
    );
  }
}
