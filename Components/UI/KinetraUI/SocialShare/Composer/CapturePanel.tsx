/*
 * Lays out the camera's controls in two rows: flash and camera switch above, gallery and shutter
 * below. It keeps no state, so each press goes to a callback and shows only once the owner passes
 * new props.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { RoundIconButton } from "@ui/Controls/Buttons/RoundIconButton";
import { spoken } from "@ui/Controls/spoken";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableOpacity, View } from "react-native";
import type { FlashMode } from "#phone/camera";
import { sharePictures } from "./sharePictures";

type Props = {
  /**
   * Without it, flash and camera switch are left out, but their row keeps its minimum height of
   * 40. The shutter doesn't depend on it, so `onCapture` can be called while this is false.
   */
  isCameraAuthorized: boolean;
  /**
   * Disables the shutter, so that a second press can't ask for another photo meanwhile.
   */
  isCapturing: boolean;
  /**
   * Only "on" counts as on; another mode shows the crossed-out state.
   */
  flash: FlashMode;
  /**
   * Null leaves a black square, which still opens the picker.
   */
  lastImageFromCameraRoll: string | null;
  openPicker(): void;
  onSwitchFlash(): void;
  onSwitchCamera(): void;
  onCapture(): void;
};

/** The buttons below the camera's picture. */
export class CapturePanel extends PureComponent<Props> {
  /**
   * The empty view that ends the lower row is as wide as the gallery button and keeps the shutter
   * centred: in a row of 288, there are 112 on either side of its 64.
   */
  override render() {
    const { isCameraAuthorized, isCapturing, flash, lastImageFromCameraRoll, openPicker } = this.props;
    const { onSwitchFlash, onSwitchCamera, onCapture } = this.props;
    return (
      <View style={styles.panel}>
        <View style={styles.row}>
          {isCameraAuthorized && (
            <>
              <RoundIconButton
                name={spoken.flash}
                isOn={flash === "on"}
                icon={sharePictures[flash === "on" ? "ic_flash" : "ic_flash-off"]}
                onPress={onSwitchFlash}
              />
              <RoundIconButton
                name={spoken.switchCamera}
                icon={sharePictures.ic_camera_switch}
                onPress={onSwitchCamera}
              />
            </>
          )}
        </View>
        <View style={styles.row}>
          <TouchableOpacity
            aria-label={spoken.gallery}
            onPress={openPicker}
            style={[styles.roll, styles.newest]}
          >
            {lastImageFromCameraRoll && (
              <Image source={{ uri: lastImageFromCameraRoll }} resizeMode="cover" style={styles.roll} />
            )}
          </TouchableOpacity>
          <TouchableOpacity aria-label={spoken.takePhoto} disabled={isCapturing} onPress={onCapture}>
            <Image source={sharePictures.bt_camera_normal} style={styles.shutter} />
          </TouchableOpacity>
          <View style={styles.roll} />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  panel: { gap: 24, padding: 16, backgroundColor: Theme.colors.common.gray },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", minHeight: 40 },
  roll: { width: 40, height: 40 },
  newest: { backgroundColor: "#000000" },
  shutter: { width: 64, height: 64 },
});
