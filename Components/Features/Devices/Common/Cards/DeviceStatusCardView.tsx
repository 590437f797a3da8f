/*
 * Lays out a card as a row: the device's status icon at its natural width, then a progress bar
 * that takes the remaining width.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { cardBox } from "@ui/Controls/Cards/cardBox";
import { KinetraDeviceIconStatus } from "@ui/Controls/Images/KinetraDeviceIconStatus";
import { KinetraProgressBar } from "@ui/Controls/Metrics/KinetraProgressBar";
import { StyleSheet, View } from "react-native";
import type { DeviceStatusCardProps } from "./DeviceStatusCardPresenter";

export class DeviceStatusCardView extends PureComponent<DeviceStatusCardProps> {
  override render() {
    // The pictures go to the icon and all other props go to the bar, so a prop added to
    // DeviceStatusCardProps reaches KinetraProgressBar without a change here.
    const { deviceImages, ...progress } = this.props;
    this.componentWillRender();
    return (
      <View style={[cardBox, styles.card]}>
        <KinetraDeviceIconStatus deviceImages={deviceImages} />
        <View style={styles.progress}>
          <KinetraProgressBar {...progress} />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 16, padding: 16 },
  progress: { flex: 1 },
});
