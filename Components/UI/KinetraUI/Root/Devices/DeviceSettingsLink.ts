import type { AppImpl, DeviceRecord } from "@framework";
import { getUi } from "@ui/getUi";
import { Linking } from "react-native";

const LINK = "comhalvexkinetra://devicesettings";

/** Opens the settings of the paired device after a link from another app, as soon as there is a device. */
export class DeviceSettingsLink {
  /** By connector. The one that reported last is the last one. */
  private readonly devices = new Map<string, DeviceRecord>();
  private isWaiting = false;

  constructor(private readonly app: AppImpl) {}

  async start() {
    Linking.addEventListener("url", ({ url }) => this.open(url));
    this.open(await Linking.getInitialURL());
  }

  setDevice(connectorId: string, device: DeviceRecord | undefined) {
    this.devices.delete(connectorId);
    if (!device) return;
    this.devices.set(connectorId, device);
    this.tryToOpen();
  }

  private open(url: string | null) {
    if (url !== LINK) return;
    this.isWaiting = true;
    this.tryToOpen();
  }

  private tryToOpen() {
    const device = [...this.devices.values()].at(-1);
    if (!device || !this.isWaiting) return;
    this.isWaiting = false;
    const ui = getUi(this.app);
    const screen = ui.getResolver().resolveDeviceSettings(device);
    if (screen) ui.startScreen(screen.routeName, screen.params);
  }
}
