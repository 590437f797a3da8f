/*
 * Lays out the activity page: a backdrop with the map or graph, the hero area and tabs drawn over
 * it, the buttons, and the sport selector around them all. It owns two pieces of state: how far a
 * change of sport has got, and how far the page is lifted for the keyboard. A change of sport runs
 * from "selecting" through "submitting" to "done" or "error", and each step goes through
 * `setSportChange`. In full screen only the backdrop and a close button remain.
 */
import { clearCorners } from "@features/Activities/Common/RouteMap/clearCorners";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraBackButton } from "@ui/Controls/Buttons/KinetraBackButton";
import { KinetraCloseButton } from "@ui/Controls/Buttons/KinetraCloseButton";
import { FocusedView } from "@ui/Controls/Containers/FocusedView";
import { KinetraScreenBackground } from "@ui/Controls/Containers/KinetraScreenBackground";
import type { MapPadding } from "@ui/Controls/Maps/MapUtils";
import { KinetraContextMenu } from "@ui/Controls/Menus/KinetraContextMenu";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { getPlatform } from "#phone/platform";
import { remember } from "../Contents/remember";
import type { BackdropProps, PageName, PageViewProps } from "../PageViewProps";
import { BackdropView } from "./BackdropView";
import { HeroArea } from "./HeroArea";
import { PageTabs } from "./PageTabs";
import { SportSelector } from "./SportSelector";
import { type SportChange, SummaryView } from "./SummaryView";

type State = { sportChange: SportChange; lift: number };

/**
 * Milliseconds for which "done" is shown before the state returns to "static".
 */
const DONE_TIME = 3000;
/** Room for a mark, which is larger than the place it marks. */
const MAP_MARGIN = 16 + 11;

const fullPadding = { left: MAP_MARGIN, top: MAP_MARGIN, right: MAP_MARGIN, bottom: MAP_MARGIN };
/**
 * The tabs cover the lowest strip of the backdrop, so the bottom needs their height on top of the
 * usual 16 + 11 = 27.
 */
const heroPadding = { ...fullPadding, bottom: MAP_MARGIN + Theme.secondaryTabsHeight };

/**
 * A function, so the screen height is read on each use and not once at load. A screen 800 high
 * gives a hero of 320.
 */
const getHeroHeight = () => 0.4 * Theme.screenHeight();

/** Map or graph at the top, figures below. */
export class PageView extends PureComponent<PageViewProps, State> {
  override state: State = { sportChange: "static", lift: 0 };
  private readonly summary = createRef<SummaryView>();
  private readonly summaryScroll = createRef<ScrollView>();
  private doneTimer?: ReturnType<typeof setTimeout>;
  /**
   * Lets a sport change that finishes after the page has gone be dropped.
   */
  private isMounted = true;

  /**
   * Sets the flag again in case React mounts the same instance anew after `componentWillUnmount`
   * has cleared it.
   */
  override componentDidMount() {
    this.isMounted = true;
  }

  override componentWillUnmount() {
    this.isMounted = false;
    clearTimeout(this.doneTimer);
  }

  /**
   * The pending timer is cleared before anything else, so an old "done" cannot reset a newer
   * state: if the selector is opened 1 second after "done", it is not closed 2 seconds later. The
   * mounted check comes before the new timer, so none is started after unmounting. "error" has no
   * timer and stays until the next change.
   */
  private setSportChange(sportChange: SportChange) {
    clearTimeout(this.doneTimer);
    if (!this.isMounted) return;
    this.setState({ sportChange });
    if (sportChange === "done") this.doneTimer = setTimeout(() => this.setSportChange("static"), DONE_TIME);
  }

  /**
   * A second choice cannot begin while the first is still being submitted.
   */
  private readonly openSelector = () => {
    if (this.state.sportChange !== "submitting") this.setSportChange("selecting");
  };

  /**
   * Runs once the selector is covered again. The test is for undefined and not for a falsy value,
   * because 0 can be a sport. A rejected `onTypeSelected` ends in "error" and is not passed on to
   * the caller.
   */
  private readonly closeSelector = async (sport?: number) => {
    const { onTypeSelected } = this.props;
    if (sport === undefined || !onTypeSelected) return this.setSportChange("static");
    this.setSportChange("submitting");
    try {
      await onTypeSelected(sport);
      this.setSportChange("done");
    } catch {
      this.setSportChange("error");
    }
  };

  /**
   * Only iOS moves the page. An overlap of 40 lifts it by 40; an overlap of -15 means the field is
   * already clear and gives 0.
   */
  private readonly avoidOverlap = (overlap: number) => {
    if (getPlatform() === "ios") this.setState({ lift: Math.max(0, overlap) });
  };

  /**
   * Called before leaving the summary by a press on the hero or a change of page, so that neither
   * an open edit nor a lifted page is left behind. The ref is null when the summary is not
   * mounted.
   */
  private endRename() {
    this.summary.current?.cancelRename();
    this.avoidOverlap(0);
  }

  /**
   * In graph mode a press without metrics still ends the rename but opens nothing.
   */
  private readonly pressHero = () => {
    const { backdrop, onMapPress } = this.props;
    const { heroMode, heroGraphMetrics, onGraphPress } = backdrop;
    this.endRename();
    if (heroMode === "map") onMapPress();
    else if (heroGraphMetrics) onGraphPress(heroGraphMetrics);
  };

  private readonly changePage = (page: PageName) => {
    this.endRename();
    this.props.onFocusChanged(page);
  };

  private readonly scrollToFooter = () => this.summaryScroll.current?.scrollToEnd();

  /**
   * Without `onTypeSelected` the summary gets no press handler, so the selector cannot be opened
   * from it. The scroll view is here because `PageTabs` expects a summary that scrolls by itself.
   */
  private renderSummary() {
    const { summary, typeStates, getAssetsFromType, onTypeSelected, activitySelectorTitle } = this.props;
    const selected = typeStates.find((state) => state.selected);
    const sport = selected && getAssetsFromType(selected.activityType)?.name;
    return (
      <ScrollView ref={this.summaryScroll}>
        <SummaryView
          {...summary}
          ref={this.summary}
          activityTypeMode={this.state.sportChange}
          activityTypeLabel={`${activitySelectorTitle}: ${sport}`}
          onPressActivityType={onTypeSelected && this.openSelector}
          onAvoidViewOverlap={this.avoidOverlap}
          scrollToFooter={this.scrollToFooter}
        />
      </ScrollView>
    );
  }

  /**
   * The inputs are separate arguments, not one new object, so they can be compared one by one
   * between renders. Without a bounding box there is nothing to fit, and the padding is returned
   * as it is.
   */
  private readonly getMapPadding = remember(
    (
      padding: MapPadding,
      width: number,
      height: number,
      box: BackdropProps["mapBoundingBox"],
      path: BackdropProps["mapPath"],
      pins: BackdropProps["mapPins"],
    ) => (box ? clearCorners({ width, height, padding }, { box, path, pins }) : padding),
  );

  /**
   * Outside full screen the backdrop reaches below the hero area by the height of the tabs, so it
   * continues behind the tab bar. The same height goes to the view, the backdrop and the padding
   * calculation, which must agree for the route to be placed correctly.
   */
  private renderBackdrop() {
    const { backdrop, strings, summary } = this.props;
    if (backdrop.heroMode === "empty") return null;
    const isFull = backdrop.fullScreenMode !== null;
    const height = isFull ? Theme.screenHeight() : getHeroHeight() + Theme.secondaryTabsHeight;
    return (
      <View style={[styles.backdrop, { height }]}>
        <BackdropView
          {...backdrop}
          strings={strings}
          backdropHeight={height}
          mapPadding={this.getMapPadding(
            isFull ? fullPadding : heroPadding,
            Theme.screenWidth(),
            height,
            backdrop.mapBoundingBox,
            backdrop.mapPath,
            backdrop.mapPins,
          )}
          title={summary.summaryTitle}
          subtitle={summary.summarySubtitle}
        />
      </View>
    );
  }

  /**
   * Fills the screen over the backdrop, so it must be rendered after it. The hero area is exactly
   * `getHeroHeight()` high, which puts the tab bar over the extra strip of the backdrop.
   */
  private renderContent() {
    const { strings, details, stats, splits, workout, golf, orderedPages, selectedFocus, backdrop } =
      this.props;
    const { heroMode, heroGraphMetrics } = backdrop;
    return (
      <View style={StyleSheet.absoluteFill}>
        <HeroArea
          heroMode={heroMode}
          isOfFirstGolfWatch={this.props.isActivityComingFromFairlo1}
          placeholder={this.props.activityPlaceholder}
          label={heroGraphMetrics?.primaryMetric.label ?? strings.activity__context_menu__map}
          height={getHeroHeight()}
          onPress={this.pressHero}
        />
        <PageTabs
          {...{ strings, details, stats, splits, workout, golf, orderedPages, selectedFocus }}
          summary={this.renderSummary()}
          onPageChange={this.changePage}
        />
      </View>
    );
  }

  /**
   * In full screen the close button replaces both the back button and the menu. The dark look
   * follows what lies behind the buttons: the full-screen graph or the hero graph.
   */
  private renderButtons() {
    const { backdrop, onBack, onCloseFullScreen, isActivityComingFromFairlo1 } = this.props;
    const { contextMenuItems, onContextMenuItemSelected } = this.props;
    const { fullScreenMode } = backdrop;
    if (fullScreenMode)
      return (
        <FocusedView style={Theme.styles.topLeft}>
          <KinetraCloseButton useDarkTheme={fullScreenMode === "graph"} onPress={onCloseFullScreen} />
        </FocusedView>
      );
    const look = {
      useDarkTheme: backdrop.heroMode === "graph",
      frame: isActivityComingFromFairlo1 && styles.framed,
    };
    return (
      <>
        <KinetraBackButton
          useDarkTheme={look.useDarkTheme}
          onPress={onBack}
          style={[Theme.styles.topLeft, look.frame]}
        />
        <KinetraContextMenu
          testID="PageViewContextMenu"
          useDarkTheme={look.useDarkTheme}
          items={contextMenuItems}
          onItemSelected={onContextMenuItemSelected}
          style={[Theme.styles.topRight, look.frame]}
        />
      </>
    );
  }

  /**
   * The content is unmounted in full screen. On return `PageTabs` is mounted afresh and opens at
   * `selectedFocus`, so the owner must keep that up to date through `onFocusChanged`.
   */
  override render() {
    this.componentWillRender();
    const { typeStates, getAssetsFromType, activitySelectorTitle, backdrop } = this.props;
    return (
      <KinetraScreenBackground>
        <SportSelector
          typeStates={typeStates}
          getAssetsFromType={getAssetsFromType}
          title={activitySelectorTitle}
          isOpen={this.state.sportChange === "selecting"}
          onClose={this.closeSelector}
          lift={this.state.lift}
        >
          {this.renderButtons()}
          {this.renderBackdrop()}
          {!backdrop.fullScreenMode && this.renderContent()}
        </SportSelector>
      </KinetraScreenBackground>
    );
  }
}

const styles = StyleSheet.create({
  backdrop: { position: "absolute", top: 0, left: 0, right: 0 },
  framed: { borderWidth: 1, borderColor: "#000000", borderRadius: 24 },
});
