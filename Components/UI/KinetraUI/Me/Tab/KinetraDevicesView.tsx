/*
 * Draws one row per device, or a single row for adding one when the list is empty. A row combines
 * the device's pictures, a status and an optional extension card; the last two arrive as a
 * presenter with its view class and are drawn through Presented. The components keep no state, and
 * presses on the rows leave through the callbacks in the props.
 */
import type { Picture } from "@framework";
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraDeviceIconStatus } from "@ui/Controls/Images/KinetraDeviceIconStatus";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";

export type DeviceRow = {
  /**
   * Serves as the React key and goes into the test ids, so it must be unique within the list.
   */
  id: string;
  /** The device, and the sign on its display. */
  images: Picture[];
  /**
   * Passed to the icon as the firmware flag, and also moves the status further right to leave room
   * for the badge.
   */
  isUpdateAvailable: boolean;
  /**
   * When left out, its column stays empty but still fills the row, which keeps the arrow at the
   * right edge.
   */
  status?: PresenterAndView;
  /** Advice on what the device needs now. */
  extension?: PresenterAndView | null;
  onPressed(): void;
};

export type KinetraDevicesProps = {
  /**
   * An empty array brings up the row for adding a device, the only place in this view that calls
   * onAddDevice.
   */
  devices: DeviceRow[];
  addNewDevice: string;
  addNewDeviceDescription: string;
  onAddDevice(): void;
};

/**
 * Bridges two names for the same thing: the pair calls its view presentedViewClass, while
 * Presented takes it as presentedComponent.
 */
const Part = ({ presenter, presentedViewClass }: PresenterAndView) => (
  <Presented presenter={presenter} presentedComponent={presentedViewClass} />
);

/**
 * The extension sits outside the button, so touching the card doesn't trigger onPressed. The
 * separator comes last, which puts the gap below the card and not between the card and its device.
 */
const Device = ({ id, images, isUpdateAvailable, status, extension, onPressed }: DeviceRow) => (
  <View {...testProps(`Device with id ${id}`)}>
    <KinetraButton
      highlight="opacity"
      hitSlop={0}
      testID={`Select id ${id}`}
      onPress={onPressed}
      style={styles.device}
    >
      <KinetraDeviceIconStatus
        deviceImages={images}
        firmwareUpdateAvailable={isUpdateAvailable}
        firmwareUpdateIconMode="left"
      />
      <View style={[styles.status, isUpdateAvailable && styles.besideBadge]}>
        {status && <Part {...status} />}
      </View>
      <Image source={pictures.ic_arrow_grey} style={styles.arrow} />
    </KinetraButton>
    {extension && <Part {...extension} />}
    <View style={styles.separator} />
  </View>
);

/** The devices of the phone, or the way to the first one. */
export class KinetraDevicesView extends PureComponent<KinetraDevicesProps> {
  override render() {
    const { devices, addNewDevice, addNewDeviceDescription, onAddDevice } = this.props;
    this.componentWillRender();
    return (
      <View {...testProps("My Devices")}>
        {devices.map((device) => (
          <Device key={device.id} {...device} />
        ))}
        {devices.length === 0 && (
          <>
            <KinetraListItem
              icon={pictures.ic_plus}
              title={addNewDevice}
              subtitle={addNewDeviceDescription}
              action="nextScreen"
              testID="Add first device"
              onItemClicked={onAddDevice}
            />
            <View style={styles.separator} />
          </>
        )}
      </View>
    );
  }
}

/**
 * In the row's style array besideBadge follows status, so its left margin of 24 replaces the 16.
 */
const styles = StyleSheet.create({
  device: { flexDirection: "row", alignItems: "center", paddingVertical: 16, paddingHorizontal: 16 },
  status: { flex: 1, marginLeft: 16 },
  besideBadge: { marginLeft: 24 },
  arrow: { width: 30, height: 30 },
  separator: { height: 8, backgroundColor: Theme.colors.common.gray },
});
