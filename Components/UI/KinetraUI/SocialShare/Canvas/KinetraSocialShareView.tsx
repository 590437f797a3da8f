/*
 * Stacks the layers of a square picture: background first, then the panel, then the text, each
 * over the one before. The width is computed at each render.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { inHighContrast } from "#phone/platform";
import { getCanvasWidth } from "./canvasLayout";
import { PictureText, type PictureTextProps } from "./PictureText";
import { SharePanel, type SharePanelProps } from "./SharePanel";

export type KinetraSocialShareViewProps = SharePanelProps &
  PictureTextProps & {
    /** The background: a photo or the camera. */
    cameraView: ReactNode;
    /**
     * When false, the text field is unmounted and its state is lost; shown again, it starts from
     * `description`.
     */
    visibleTextInput: boolean;
  };

/** The picture as it will be shared. */
export class KinetraSocialShareView extends PureComponent<KinetraSocialShareViewProps> {
  override render() {
    // Both parts get all remaining props, and each reads its own.
    const { cameraView, visibleTextInput, ...parts } = this.props;
    const width = getCanvasWidth();
    return (
      <View style={[styles.canvas, { width, height: width }]}>
        {cameraView}
        <SharePanel {...parts} />
        {visibleTextInput && <PictureText {...parts} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  canvas: { ...inHighContrast.asDesigned, overflow: "hidden", backgroundColor: "#000000" },
});
