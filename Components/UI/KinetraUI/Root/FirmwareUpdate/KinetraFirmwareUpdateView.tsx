/*
 * Draws the picture for a firmware update inside a fixed square. The status from the presenter
 * selects what surrounds the device: a ring with the percentage, a spinner, a growing disc or
 * nothing. The device images come after the surrounding drawing in each case, so they lie on top
 * of it.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraDeviceIconStatus } from "@ui/Controls/Images/KinetraDeviceIconStatus";
import { GrowingDisc } from "@ui/Controls/Loaders/GrowingDisc";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { spoken } from "@ui/Controls/spoken";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import type { FirmwareUpdateProps } from "./KinetraFirmwareUpdatePresenter";
import { ProgressRing } from "./ProgressRing";

export class KinetraFirmwareUpdateView extends PureComponent<FirmwareUpdateProps> {
  override render() {
    this.componentWillRender();
    return <View style={styles.square}>{this.renderStatus()}</View>;
  }

  private renderStatus() {
    const { firmwareUpdateStatus, updateProgress, deviceImages } = this.props;
    // The colour is null until the presenter has found the device's look, and the highlight colour
    // fills in until then.
    const color = this.props.deviceColor ?? Theme.colors.highlight;
    switch (firmwareUpdateStatus) {
      case "firmware-update-in-progress":
        // The role and values let screen readers announce the progress, rounded to whole percents,
        // while the ring gets the exact number.
        return (
          <View
            role="progressbar"
            aria-label={spoken.progress}
            aria-valuemin={0}
            aria-valuemax={100}
            aria-valuenow={Math.round(updateProgress)}
          >
            <ProgressRing percent={updateProgress} color={color} />
            <KinetraDeviceIconStatus deviceImages={deviceImages} style={styles.device} />
          </View>
        );
      case "firmware-update-rebooting":
        return (
          <>
            <KinetraPulsatingSpinner size="large" style={styles.spinner} />
            <KinetraDeviceIconStatus deviceImages={deviceImages} style={styles.device} />
          </>
        );
      case "firmware-update-success":
        return (
          <>
            <GrowingDisc color={color} />
            <KinetraDeviceIconStatus deviceImages={deviceImages} style={styles.device} />
          </>
        );
      case "firmware-update-failed":
        // No disc or ring here: the error badge among the images marks the failure.
        return <KinetraDeviceIconStatus deviceImages={deviceImages} style={styles.device} />;
      // Any other status leaves the square empty but keeps its size.
      default:
        return null;
    }
  }
}

/**
 * The square is as large as the progress ring, 200 by 200. `device` covers all of it and centres
 * the images, which puts them in the middle of the ring.
 */
const styles = StyleSheet.create({
  square: { width: 200, height: 200 },
  device: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
  spinner: { position: "absolute", top: -12, left: -12 },
});
