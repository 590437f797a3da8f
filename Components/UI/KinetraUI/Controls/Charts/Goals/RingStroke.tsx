/*
 * Draws an arc as many short lines, each in a single colour mixed for its place `at`, because an
 * SVG gradient cannot follow a curve. Those places also serve as keys, so they must differ within
 * a ring.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { mix } from "@ui/Theme/colors";
import { G, Path } from "react-native-svg";
import { polyline } from "../Drawing/paths";
import { getRingPieces, type Ring } from "./ringShape";

type RingStrokeProps = Ring & { degrees: number; start: string; end: string; testID: string };

/** An arc whose colour changes from one end to the other. */
export class RingStroke extends PureComponent<RingStrokeProps> {
  override render() {
    const { degrees, start, end, testID, ...ring } = this.props;
    return (
      <G testID={testID} fill="none" strokeWidth={ring.lineWidth}>
        {getRingPieces(ring, degrees).map(({ points, at }) => (
          <Path key={at} d={polyline(points)} stroke={mix({ start, end }, at)} />
        ))}
      </G>
    );
  }
}
