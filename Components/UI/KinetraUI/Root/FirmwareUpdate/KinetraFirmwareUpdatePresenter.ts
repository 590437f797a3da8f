/*
 * Supplies the firmware view with the status, percentage, pictures and colour of one device. Once
 * bound, it follows the queries of all connectors, picks out its device by id and presents again
 * with each state that contains it.
 */
import type { AppImpl, ConnectorState, DeviceRecord, FirmwareUpdateStatus } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { DeviceBadge, DeviceFeature } from "@ui/DeviceFeature";
import { Theme } from "@ui/Theme/Theme";
import type { ImageSourcePropType } from "react-native";

export type FirmwareUpdateProps = {
  firmwareUpdateStatus: FirmwareUpdateStatus;
  /** In percent. */
  updateProgress: number;
  /** The device and its badge. */
  deviceImages: ImageSourcePropType[];
  deviceColor: string | null;
};

type Parts = { app: AppImpl; deviceId: string; status: FirmwareUpdateStatus };

const RESULTS: Partial<Record<FirmwareUpdateStatus, DeviceBadge>> = {
  "firmware-update-success": "done",
  "firmware-update-failed": "error",
};

export class KinetraFirmwareUpdatePresenter extends BasePresenter<FirmwareUpdateProps> {
  static override readonly missingApp = "KinetraFirmwareUpdatePresenter: app parameter is required";
  private readonly deviceId: string;
  /**
   * Fixed for the presenter's life and not read from the record, because the overlay sets a
   * finished record to "idle" while the result is still on display.
   */
  private readonly status: FirmwareUpdateStatus;
  private updateProgress = 0;
  private look: Pick<FirmwareUpdateProps, "deviceImages" | "deviceColor"> = {
    deviceImages: [],
    deviceColor: null,
  };

  constructor({ app, deviceId, status }: Parts) {
    super({ app });
    this.deviceId = deviceId;
    this.status = status;
  }

  presentedData(): FirmwareUpdateProps {
    return { firmwareUpdateStatus: this.status, updateProgress: this.updateProgress, ...this.look };
  }

  protected override onBound() {
    for (const connector of this.app.getConnectors())
      this.queries.follow(connector.query(), (state) => this.take(state));
  }

  /**
   * The look is kept, but the percentage starts from zero at the next binding.
   */
  protected override onReleased() {
    this.updateProgress = 0;
  }

  private take({ paired }: ConnectorState) {
    const device = paired.find(({ id }) => id === this.deviceId);
    // States of other connectors, or those after the device was removed, change nothing.
    if (!device) return;
    // Looked up until a colour is found, then kept.
    if (!this.look.deviceColor) this.look = this.findLook(device);
    const { status, progress } = device.software.firmwareUpdate;
    // A missing or zero progress keeps the last value: after 40, a report of 0 still shows 40.
    if (status === "firmware-update-in-progress" && progress) this.updateProgress = progress;
    this.present();
  }

  private findLook(device: DeviceRecord) {
    const feature = this.app.getDeviceFeatureByTypeDescription(device.type.description) as
      | DeviceFeature
      | undefined;
    if (!feature) return this.look;
    const color = Theme.getDeviceColor(device.id);
    // Statuses other than the two results get the "loading" badge.
    const badge = RESULTS[this.status] ?? "loading";
    return {
      deviceImages: [feature.getIconMedium(device, color), feature.getIconForStatus(badge)],
      deviceColor: Theme.getDeviceColors()[color],
    };
  }
}
