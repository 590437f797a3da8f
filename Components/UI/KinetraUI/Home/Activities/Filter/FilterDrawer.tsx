/*
 * Lays the filter panel behind the list and moves the list down by the panel's height to uncover
 * it. The parent owns the open state: presses call toggleRenderViewState, and the changed
 * filterViewVisibility comes back as a prop and starts the slide. The state here records only how
 * far the slide has come, which decides how long the panel stays drawn and which test id the
 * button has.
 */
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { FocusedView } from "@ui/Controls/Containers/FocusedView";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import {
  Animated,
  type LayoutChangeEvent,
  ScrollView,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
} from "react-native";
import { setReachable } from "#phone/cover";
import { SECTION_HEADER_HEIGHT } from "../Rows/itemOffsets";
import { FilterButton } from "./FilterButton";

export type FilterDrawerProps = {
  filterPresenterAndView: PresenterAndView | null;
  toggleRenderViewState(): void;
  numberOfSelectedTypes: number;
  filterViewVisibility: boolean;
  isFilterBadgeVisible: boolean;
  showFilterButton: boolean;
  filterTitle: string;
};

type State = {
  /** Null while the list is sliding. */
  isPanelUncovered: boolean | null;
};

const SLIDE_TIME = 300;

/** The list slides down to reveal the filter behind it. */
export class FilterDrawer extends PureComponent<FilterDrawerProps & { children: ReactNode }, State> {
  override state: State = { isPanelUncovered: false };
  private readonly top = new Animated.Value(0);
  /**
   * Kept after the panel is gone, so that later openings can slide to the full height straight
   * away.
   */
  private panelHeight = 0;

  /**
   * At the first opening panelHeight is still 0, so this slide leads nowhere, and onPanelLayout
   * starts the real one once the height is known.
   */
  override componentDidUpdate({ filterViewVisibility: wasVisible }: FilterDrawerProps) {
    const { filterViewVisibility: isVisible } = this.props;
    if (isVisible !== wasVisible) this.slideTo(isVisible ? this.panelHeight : 0);
  }

  private slideTo(top: number) {
    this.setState({ isPanelUncovered: null });
    // A new slide on the same value stops the running one, whose callback then gets finished as
    // false. Without that check, an interrupted slide would report its own target although the
    // list is on its way elsewhere.
    Animated.timing(this.top, { toValue: top, duration: SLIDE_TIME, useNativeDriver: false }).start(
      ({ finished }) => finished && this.setState({ isPanelUncovered: top > 0 }),
    );
  }

  /** The panel is drawn only while it is visible, so its height is unknown at the first press. */
  private readonly onPanelLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    // The same height must not start another slide. A new height while the filter is open moves
    // the list to the new edge; while the filter is closing, it is only remembered.
    if (height === this.panelHeight) return;
    this.panelHeight = height;
    if (this.props.filterViewVisibility) this.slideTo(height);
  };

  private renderPanel({ presenter, presentedViewClass }: PresenterAndView) {
    // On closing, the panel stays until the slide has ended: isPanelUncovered goes from true to
    // null and then to false, and only then is the panel removed. Otherwise the list would slide
    // up over an empty background.
    const isSeen = this.props.filterViewVisibility || this.state.isPanelUncovered !== false;
    if (!isSeen) return null;
    // Scrolls on low screens. The button that closes the filter must stay visible.
    const maxHeight = Theme.screenHeight() - SECTION_HEADER_HEIGHT - Theme.tabBarHeight();
    return (
      <FocusedView onLayout={this.onPanelLayout} style={[styles.panel, { maxHeight }]}>
        <ScrollView>
          <Presented presenter={presenter} presentedComponent={presentedViewClass} />
        </ScrollView>
      </FocusedView>
    );
  }

  /**
   * The ref is a new function at each render, so React calls it again and setReachable gets the
   * current isOpen. While the filter is open, an overlay takes the presses meant for the list and
   * closes the filter instead; the button stays above it through its zIndex.
   */
  override render() {
    const {
      filterPresenterAndView,
      filterViewVisibility: isOpen,
      toggleRenderViewState,
      children,
    } = this.props;
    const { showFilterButton, filterTitle, isFilterBadgeVisible, numberOfSelectedTypes } = this.props;
    return (
      <View style={styles.tab}>
        {filterPresenterAndView && this.renderPanel(filterPresenterAndView)}
        <Animated.View style={[styles.list, { transform: [{ translateY: this.top }] }]}>
          {showFilterButton && (
            <FilterButton
              title={filterTitle}
              isOpen={isOpen}
              isPanelUncovered={this.state.isPanelUncovered}
              count={isFilterBadgeVisible ? numberOfSelectedTypes : null}
              onPress={toggleRenderViewState}
            />
          )}
          <View ref={(list) => setReachable(list, !isOpen)} style={styles.content}>
            {children}
          </View>
          {isOpen && (
            <TouchableWithoutFeedback
              {...testProps("Hide Filter Overlay")}
              accessible={false}
              focusable={false}
              onPress={toggleRenderViewState}
            >
              <View style={StyleSheet.absoluteFill} />
            </TouchableWithoutFeedback>
          )}
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  tab: {
    flex: 1,
    overflow: "hidden",
    backgroundColor: Theme.colors.dark.surface,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
  },
  panel: { position: "absolute", top: 0, left: 0, right: 0 },
  content: { flex: 1 },
  list: { flex: 1, backgroundColor: Theme.colors.common.surface },
});
