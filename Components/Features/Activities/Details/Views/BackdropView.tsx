/*
 * Draws the map or graph that lies behind the page, and the large graph that covers the screen in
 * full-screen graph mode. `heroMode` picks what fills the backdrop, while `fullScreenMode`
 * separately decides on the overlay graph and the large graph. `render` builds the overlay first,
 * because its presence decides how much height the map gets. The component keeps no state: data
 * comes in as props, and presses and lens moves go back out through callbacks.
 */
import type { StringTable } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLargeGraph } from "@ui/Controls/Charts/ActivityGraphs/KinetraLargeGraph";
import { KinetraMediumGraph } from "@ui/Controls/Charts/ActivityGraphs/KinetraMediumGraph";
import {
  KinetraOverlayGraph,
  type KinetraOverlayGraphProps,
} from "@ui/Controls/Charts/ActivityGraphs/KinetraOverlayGraph";
import { FocusedView } from "@ui/Controls/Containers/FocusedView";
import { KinetraScreenBackground } from "@ui/Controls/Containers/KinetraScreenBackground";
import { KinetraLoader } from "@ui/Controls/Loaders/KinetraLoader";
import { KinetraFullMap } from "@ui/Controls/Maps/KinetraFullMap";
import type { MapPadding } from "@ui/Controls/Maps/MapUtils";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import type { BackdropProps } from "../PageViewProps";

export type BackdropViewProps = BackdropProps & {
  strings: StringTable;
  /**
   * Full height of the backdrop, including the strip of `Theme.secondaryTabsHeight` that the tabs
   * cover when the page is not in full screen.
   */
  backdropHeight: number;
  mapPadding: MapPadding;
  /** Shown above a graph in full screen. */
  title?: string;
  subtitle?: string;
};

/**
 * Used both for the overlay's style and for shortening the map, so the two add up to the backdrop
 * height.
 */
const OVERLAY_HEIGHT = 188;
/** Room for the round buttons above and below the graph. */
const SAFE_AREA = { marginHorizontal: 0, marginVertical: Theme.roundButtonsSize / 2 + 20 };

/** The map or graph at the top of the page. It can fill the screen. */
export class BackdropView extends PureComponent<BackdropViewProps> {
  /**
   * An arrow property keeps the same function between renders, so the graph does not get a new
   * callback each time. The callback prop is optional.
   */
  private readonly followLens = (time: number | null) => this.props.onOverlayGraphLensValueChanged?.(time);

  /**
   * The default turns a missing secondary metric into null, so `onGraphPress` gets an explicit
   * null and never undefined for it.
   */
  private readonly openGraph: KinetraOverlayGraphProps["onPress"] = ({
    primaryMetric,
    secondaryMetric = null,
  }) => this.props.onGraphPress({ primaryMetric, secondaryMetric });

  /**
   * Positioned absolutely with the whole backdrop height, so it lies over the map or graph without
   * moving it. It has to come after them in the tree to be drawn on top.
   */
  private renderLoader() {
    const { isLoadingTimeSeries, backdropHeight: height } = this.props;
    if (!isLoadingTimeSeries) return null;
    return (
      <View style={[styles.loader, { height }]}>
        <KinetraLoader />
      </View>
    );
  }

  /**
   * The graph stops above the strip that the tabs cover. The container keeps its height even
   * without metrics, so the loader still has its place while the data is missing.
   */
  private renderGraph() {
    const { backdropHeight, heroGraphMetrics, fullscreenAutoPauseSegments, strings } = this.props;
    return (
      <View style={{ height: backdropHeight - Theme.secondaryTabsHeight }}>
        {heroGraphMetrics && (
          <KinetraMediumGraph
            {...heroGraphMetrics}
            strings={strings}
            autoPauseSegments={fullscreenAutoPauseSegments}
            safeArea={SAFE_AREA}
            style={styles.fill}
          />
        )}
        {this.renderLoader()}
      </View>
    );
  }

  /**
   * The key changes between normal and full screen only for the "chinese" source, which makes
   * React mount a new map there; with other sources the same map instance is kept and resized. The
   * path is held back while the time series loads. A null marker position becomes undefined, but a
   * position of 0 is kept, since `??` replaces only null and undefined.
   */
  private renderMap(height: number) {
    const { props } = this;
    const isFullScreen = props.fullScreenMode === "map";
    return (
      <KinetraFullMap
        key={props.mapSource === "chinese" && isFullScreen ? "fullScreenMap" : "map"}
        testID={isFullScreen ? "Fullscreen Map" : undefined}
        width={Theme.screenWidth()}
        height={height}
        style={styles.fill}
        interactive={isFullScreen}
        padding={props.mapPadding}
        coveredHeight={isFullScreen ? 0 : Theme.secondaryTabsHeight}
        boundingBox={props.mapBoundingBox}
        path={props.isLoadingTimeSeries ? undefined : props.mapPath}
        splits={props.splitRanges}
        numberedSplits={props.numberedSplits}
        splitColorIndex={props.splitColorIndex}
        selectedSplit={props.selectedSplit}
        onSelectSplit={props.onSelectSplit}
        markedPath={props.mapMarkedPath}
        pins={props.mapPins}
        positionMarkerX={props.mapPositionMarkerX ?? undefined}
        positionMarkerIcon={props.mapPositionMarkerIcon}
        mapType={props.mapType}
        mapSource={props.mapSource}
      />
    );
  }

  /**
   * Returns null unless the map is in full screen and there is a primary metric; `render` relies
   * on that null to give the map its full height. The empty default lets the destructuring work
   * when no overlay metrics are passed.
   */
  private renderOverlay() {
    const { overlayGraphMetrics = {}, overlayGraphHighlight } = this.props;
    const { primaryMetric, ...overlay } = overlayGraphMetrics;
    if (this.props.fullScreenMode !== "map" || !primaryMetric) return null;
    return (
      <KinetraOverlayGraph
        {...overlay}
        primaryMetric={primaryMetric}
        testID={`Map Overlay ${primaryMetric.label} Graph`}
        highlight={overlayGraphHighlight}
        onLensValuesChanged={this.followLens}
        onPress={this.openGraph}
        autoPauseSegments={this.props.fullscreenAutoPauseSegments}
        strings={this.props.strings}
        style={styles.overlay}
      />
    );
  }

  /**
   * Laid over the backdrop, which stays mounted underneath, so closing the large graph does not
   * have to build the map or graph again.
   */
  private renderFullScreenGraph() {
    const { fullScreenMode, fullscreenGraphMetrics, fullscreenAvailableGraphMetrics = [] } = this.props;
    if (fullScreenMode !== "graph" || !fullscreenGraphMetrics) return null;
    return (
      <FocusedView style={StyleSheet.absoluteFill}>
        <KinetraScreenBackground>
          <KinetraLargeGraph
            {...fullscreenGraphMetrics}
            testID={`Fullscreen ${fullscreenGraphMetrics.primaryMetric.label} Graph`}
            availableMetrics={fullscreenAvailableGraphMetrics}
            autoPauseSegments={this.props.fullscreenAutoPauseSegments}
            strings={this.props.strings}
            title={this.props.title}
            subtitle={this.props.subtitle}
            style={styles.largeGraph}
          />
        </KinetraScreenBackground>
      </FocusedView>
    );
  }

  /**
   * With a backdrop of 800 and an overlay, the map gets 800 - 188 = 612; without an overlay it
   * gets all 800.
   */
  override render() {
    this.componentWillRender();
    const { heroMode, backdropHeight } = this.props;
    const overlay = this.renderOverlay();
    return (
      <View style={styles.fill}>
        {heroMode === "graph" && this.renderGraph()}
        {heroMode === "map" && (
          <View style={{ height: backdropHeight }}>
            {this.renderMap(backdropHeight - (overlay ? OVERLAY_HEIGHT : 0))}
            {this.renderLoader()}
            {overlay}
          </View>
        )}
        {this.renderFullScreenGraph()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  loader: {
    position: "absolute",
    top: 0,
    left: 0,
    width: "100%",
    alignItems: "center",
    justifyContent: "center",
  },
  overlay: { height: OVERLAY_HEIGHT, backgroundColor: Theme.colors.dark.surface },
  largeGraph: { flex: 1, paddingTop: 16 },
});
