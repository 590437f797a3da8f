/*
 * Lays out the week page as header, graph and help button, and puts the day view over them while
 * there is one. The week stays mounted under an open day and is only made invisible, untouchable
 * and hidden from screen readers, so its layout survives. Most props go straight through to the
 * graph. Two things are changed on the way: bubbles are hidden while a day is open, and the
 * reported placements are moved from the graph's corner to the page's.
 */
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { spoken } from "@ui/Controls/spoken";
import { IsOnTop } from "@ui/Navigation/IsOnTop";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { createRef, useContext } from "react";
import { Image, type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { takeFocus } from "#phone/focus";
import {
  type BubblePlacement,
  KinetraFitScoreGraph,
  type KinetraFitScoreGraphProps,
} from "./KinetraFitScoreGraph";
import { KinetraFitScoreHeader } from "./KinetraFitScoreHeader";

/**
 * The types come from the graph's own props, so a change there reaches the presenter through the
 * type checker.
 */
export type KinetraFitScoreProps = Pick<
  KinetraFitScoreGraphProps,
  "values" | "formattedValues" | "rootExtensionManager" | "animationsCompleteCallback"
> & {
  headerStarCount: number;
  headerTitle: string;
  headerText: string;
  graphDays: KinetraFitScoreGraphProps["days"];
  graphToday: string;
  graphZones: KinetraFitScoreGraphProps["zones"];
  pageVisible: boolean;
  /**
   * Only one of the conditions: an open day or another screen on top hides the bubbles even when
   * this is true.
   */
  showBubbles: boolean;
  /** Covers the week. */
  dayView: PresenterAndView | null;
  /**
   * `index` counts the days of the graph from 0, with today as 6.
   */
  onWeekViewBubbleTapped(index: number): void;
  /** Positions start at the corner of the page. */
  onSetFinalBubblesXYInWeekView(placements: BubblePlacement[]): void;
  onHelp(): void;
};

/** Drawn above all screens, so today's bubble has to be hidden when another screen opens. */
const Graph = (props: KinetraFitScoreGraphProps) => (
  <KinetraFitScoreGraph {...props} isShowBubbles={useContext(IsOnTop) && props.isShowBubbles} />
);

export class KinetraFitScoreView extends PureComponent<KinetraFitScoreProps> {
  private readonly week = createRef<View>();
  /**
   * A plain field and not state, because it is read only when placements are passed on and needs
   * no new render. It is 0 until the first layout.
   */
  private graphTop = 0;

  override componentDidUpdate({ dayView: before }: KinetraFitScoreProps) {
    const { dayView, pageVisible } = this.props;
    // Returns the focus when a day closes over a visible page. Leaving the tab closes the day too,
    // but sets `pageVisible` to false in the same update, so a page that is going away takes no
    // focus. The ref is set here, since the week is rendered with and without a day.
    if (before && !dayView && pageVisible) takeFocus(this.week.current!);
  }

  /**
   * `layout.y` is relative to the parent. The week fills the page from its top, so this is also
   * the distance from the top of the page.
   */
  private keepGraphTop = ({ nativeEvent }: LayoutChangeEvent) => {
    this.graphTop = nativeEvent.layout.y;
  };

  /**
   * With the graph 90 below the top of the page, a bubble at y 200 is reported at 290. x stays, as
   * the graph begins at the left edge of the page. New objects are made, so those of the graph are
   * left unchanged.
   */
  private keepPlacements = (placements: BubblePlacement[]) =>
    this.props.onSetFinalBubblesXYInWeekView(
      placements.map(({ xy: { x, y }, data }) => ({ xy: { x, y: y + this.graphTop }, data })),
    );

  override render() {
    const { headerStarCount, headerTitle, headerText, dayView, onHelp, ...graph } = this.props;
    this.componentWillRender();
    return (
      <View style={styles.page}>
        <View
          ref={this.week}
          tabIndex={-1}
          style={[styles.week, dayView && styles.covered]}
          aria-hidden={dayView !== null}
        >
          <View style={styles.header}>
            <KinetraFitScoreHeader starCount={headerStarCount} title={headerTitle} text={headerText} />
          </View>
          <View style={[styles.graph, { marginBottom: Theme.tabBarHeight() }]} onLayout={this.keepGraphTop}>
            <Graph
              days={graph.graphDays}
              today={graph.graphToday}
              values={graph.values}
              formattedValues={graph.formattedValues}
              zones={graph.graphZones}
              visible={graph.pageVisible}
              isShowBubbles={graph.showBubbles && !dayView}
              rootExtensionManager={graph.rootExtensionManager}
              animationsCompleteCallback={graph.animationsCompleteCallback}
              onBubbleTapped={graph.onWeekViewBubbleTapped}
              onSetFinalBubblesXY={this.keepPlacements}
            />
          </View>
          {!dayView && (
            <KinetraButton
              highlight="opacity"
              aria-label={spoken.help}
              testID="Help"
              onPress={onHelp}
              style={[Theme.styles.buttonRoundDark, Theme.styles.topRight]}
            >
              <Image source={pictures.ic_help_gray} />
            </KinetraButton>
          )}
        </View>
        {dayView && (
          <View style={StyleSheet.absoluteFill}>
            <Presented presenter={dayView.presenter} presentedComponent={dayView.presentedViewClass} />
          </View>
        )}
      </View>
    );
  }
}

/**
 * `covered` uses opacity instead of removing the week, which keeps the graph's size and the
 * placements valid for the day's return.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  week: { flex: 1, outlineWidth: 0 },
  covered: { opacity: 0, pointerEvents: "none" },
  header: { marginTop: 24, marginBottom: 12 },
  graph: { flex: 1 },
});
