/*
 * Draws a series of positions as one unfilled SVG line, whose points `positionSeriesToXY` computes
 * for the given width and height.
 */
import { positionSeriesToXY, type RoutePoint, type TimeSeries } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import Svg, { Path } from "react-native-svg";
import { polyline } from "../Charts/Drawing/paths";

export type KinetraRunThumbnailProps = {
  width: number;
  height: number;
  strokeColor: string;
  strokeWidth?: number;
  pathData?: TimeSeries<RoutePoint>;
};

/** A small drawing of a route, without a map. It is turned so that it is higher than wide. */
export class KinetraRunThumbnail extends PureComponent<KinetraRunThumbnailProps> {
  override render() {
    const { width, height, strokeColor, strokeWidth = 0, pathData } = this.props;
    // A width of zero, a negative one or none at all gives a line of 2.
    const lineWidth = strokeWidth > 0 ? strokeWidth : 2;
    // A stroke reaches half its width to either side of its path, hence `lineWidth / 2`.
    const points = positionSeriesToXY(pathData, width, height, lineWidth / 2, true);
    return (
      <Svg width={width} height={height}>
        <Path
          testID="KinetraRunThumbnail"
          d={polyline(points)}
          stroke={strokeColor}
          strokeWidth={lineWidth}
          fill="none"
        />
      </Svg>
    );
  }
}
