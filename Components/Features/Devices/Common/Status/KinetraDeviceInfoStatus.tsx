/*
 * Renders the status block of one device from finished labels and raw states. The labels supply
 * the words, while the states decide which lines appear and which picture stands beside them.
 * Battery, sync and version lines need a connected device; the name and serial number are shown in
 * any state.
 */
import type { DeviceRecord } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { pictures } from "@ui/Pictures/pictures";
import { Image, StyleSheet, View } from "react-native";
import { batteryPicture } from "./batteryPicture";

export type KinetraDeviceInfoStatusProps = {
  deviceName: string;
  connectionStatus: DeviceRecord["connection"]["status"];
  ziduvEZEStatus: DeviceRecord["ziduvEze"]["status"];
  /** In percent. */
  batteryLevel: number;
  batteryLabel: string;
  connectionLabel?: string;
  syncLabel: string;
  versionLabel: string;
  serialNumber: string;
  ziduvEZELabel?: string;
};

/**
 * Children are optional because the connection and satellite labels can be absent.
 */
const Line = ({ children }: { children?: string }) => (
  <KinetraLabel look="note" style={styles.line}>
    {children}
  </KinetraLabel>
);

export class KinetraDeviceInfoStatus extends PureComponent<KinetraDeviceInfoStatusProps> {
  private renderSatellites() {
    const { ziduvEZEStatus, ziduvEZELabel } = this.props;
    // Hides the row even if the presenter still passes on a label from an earlier status.
    if (ziduvEZEStatus === "unknown") return null;
    // While updating, this picture isn't used, as the spinner takes its place. That leaves the red
    // one for "not-updated".
    const mark = ziduvEZEStatus === "updated" ? pictures.check : pictures.ic_error_red;
    return (
      <View style={styles.row}>
        <Line>{ziduvEZELabel}</Line>
        {ziduvEZEStatus === "updating" ? (
          <KinetraPulsatingSpinner size="small" />
        ) : (
          <Image source={mark} style={styles.mark} />
        )}
      </View>
    );
  }

  override render() {
    // The connection line is left out for "trouble-reconnecting": the presenter has no text for
    // that state and may still hold an outdated one. A charge of 0 hides the battery line as well.
    const { deviceName, connectionStatus, batteryLevel, batteryLabel, ...props } = this.props;
    const isConnected = connectionStatus === "connected";
    this.componentWillRender();
    return (
      <View style={styles.block}>
        <KinetraLabel role="heading" look="heading" style={styles.name}>
          {deviceName}
        </KinetraLabel>
        {isConnected && batteryLevel > 0 && (
          <View style={styles.row}>
            <Line>{batteryLabel}</Line>
            <Image source={batteryPicture(batteryLevel)} />
          </View>
        )}
        {connectionStatus !== "trouble-reconnecting" && <Line>{props.connectionLabel}</Line>}
        {isConnected && <Line>{props.syncLabel}</Line>}
        {isConnected && <Line>{props.versionLabel}</Line>}
        <Line>{props.serialNumber}</Line>
        {this.renderSatellites()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  block: { marginHorizontal: 16, marginVertical: 8, gap: 4 },
  name: { lineHeight: 22 },
  row: { minHeight: 16, flexDirection: "row", alignItems: "center", gap: 8 },
  line: { lineHeight: 16 },
  mark: { width: 16, height: 16 },
});
