/*
 * Draws a band with figures, an optional route and the logo on the side that the layout names, or
 * nothing if the layout has no panel. The black band is a view of its own behind the content, so
 * `backgroundOpacity` fades only the band and leaves the figures at full strength. A lying row
 * reports its width after layout, and the next render shrinks it if it would reach the logo.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Image, type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { OVERLAY_SIDE, type OverlaySide } from "../Composer/choices";
import type { ShareMetric } from "../Composer/sharePanel";
import { getCanvasLayout, getScale } from "./canvasLayout";

export type SharePanelProps = {
  overlayTemplateSide: OverlaySide;
  backgroundOpacity: number;
  arrayOverlays: ShareMetric[];
  /** How many of `arrayOverlays` are shown: three, or two and the route. */
  numOfMetricsToShow: number;
  /** A PNG in Base64. */
  traceIcon?: string;
};

/**
 * An empty label is left out altogether, since its style would still claim a height of 20.
 */
const Figure = ({ iconPath, metricValue, metricUnit, metricLabel }: ShareMetric) => (
  <View style={styles.figure}>
    <Image source={iconPath} style={styles.icon} />
    <KinetraLabel allowFontScaling={false} numberOfLines={1} style={styles.value}>
      {metricValue} <KinetraLabel style={styles.unit}>{metricUnit}</KinetraLabel>
    </KinetraLabel>
    {metricLabel !== "" && (
      <KinetraLabel allowFontScaling={false} numberOfLines={2} style={styles.label}>
        {metricLabel}
      </KinetraLabel>
    )}
  </View>
);

/** What a lying panel has beside its logo, at the most. */
const ROOM = 320 - 80 - 16 - 8;

/** The band with figures, route and logo along one side of the picture. */
export class SharePanel extends PureComponent<SharePanelProps, { rowWidth: number }> {
  /**
   * 0 means not measured yet; `fitRow` then divides by 1 and leaves the row at full size.
   */
  override state = { rowWidth: 0 };

  /**
   * Layout gives the width before the transform, so shrinking the row doesn't change the
   * measurement and can't set off a loop.
   */
  private readonly measure = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ rowWidth: nativeEvent.layout.width });

  /** On narrow phones, and with long times, a lying row would reach into the logo. */
  private fitRow() {
    // At a canvas width of 320, the room is 216: a row of 270 is drawn at 216 / 270 = 0.8, while
    // one of 200 keeps its size, as the scale never exceeds 1.
    const scale = Math.min(1, (ROOM * getScale()) / (this.state.rowWidth || 1));
    // Shrinking towards the left keeps the row's start in place and frees the space at the logo's
    // end.
    return { transform: [{ scale }], transformOrigin: "left" };
  }

  /**
   * With fewer than three figures, a square is reserved for the route even while `traceIcon` is
   * missing, so the row keeps its width when the picture arrives. Figures are keyed by their
   * label, so those shown together need different labels.
   */
  override render() {
    const { overlayTemplateSide: side, backgroundOpacity, numOfMetricsToShow, traceIcon } = this.props;
    const { panel } = getCanvasLayout(side);
    if (!panel) return null;
    const scale = getScale();
    // Only a panel at the bottom gets this extra space, which sets its figures lower in the band.
    const above = side === OVERLAY_SIDE.BOTTOM ? 20 * scale : 0;
    const uprightItem = { marginTop: 16 * scale };
    return (
      <>
        <View style={[styles.band, panel.frame, { opacity: backgroundOpacity }]} />
        <View style={[styles.content, panel.frame, panel.isLying && styles.lying]}>
          <View
            onLayout={this.measure}
            style={panel.isLying ? [styles.lying, this.fitRow()] : styles.upright}
          >
            {this.props.arrayOverlays.slice(0, numOfMetricsToShow).map((metric) => (
              <View
                key={metric.metricLabel}
                style={
                  panel.isLying
                    ? { minWidth: 60 * scale, marginLeft: metric.marginLeft, marginTop: above }
                    : uprightItem
                }
              >
                <Figure {...metric} />
              </View>
            ))}
            {numOfMetricsToShow < 3 && (
              <View
                style={[
                  { width: 80 * scale, height: 80 * scale },
                  panel.isLying ? { marginLeft: 6 * scale } : uprightItem,
                ]}
              >
                {traceIcon && (
                  <Image source={{ uri: `data:image/png;base64,${traceIcon}` }} style={styles.trace} />
                )}
              </View>
            )}
          </View>
          <Image
            source={pictures.logo_horizontal_white}
            resizeMode="contain"
            style={[styles.logo, panel.logo, { width: 80 * scale, height: 25 * scale }]}
          />
        </View>
      </>
    );
  }
}

const { bold, regular } = KinetraFonts.getMontserrat();

/**
 * Icons and fonts have fixed sizes, whereas the band and its gaps scale with the canvas. On a
 * small canvas it is therefore `fitRow` that makes lying figures smaller.
 */
const styles = StyleSheet.create({
  band: { position: "absolute", backgroundColor: "#000000" },
  content: { position: "absolute", alignItems: "center" },
  lying: { flexDirection: "row", alignItems: "center" },
  upright: { alignItems: "center" },
  figure: { alignItems: "center" },
  icon: { width: 24, height: 24 },
  value: { fontFamily: bold, fontSize: 20, lineHeight: 28, color: Theme.colors.dark.text },
  unit: { fontFamily: regular, fontSize: 11, lineHeight: 14, color: Theme.colors.dark.text },
  label: {
    width: 75,
    minHeight: 20,
    maxHeight: 35,
    fontSize: 10,
    color: Theme.colors.dark.text,
    textAlign: "center",
  },
  trace: { width: "100%", height: "100%" },
  logo: { position: "absolute" },
});
