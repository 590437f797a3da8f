import { Linking } from "react-native";
import type { AppImpl, DeviceRecord } from "../../../../Frameworks";
import { getUi } from "../../getUi";

const LINK = "comhalvexkinetra://devicesettings";

/** A link from outside that opens the settings of the paired device, as soon as there is one. */
export class DeviceSettingsLink {
  private device: DeviceRecord | null = null;
  private isWaiting = false;

  constructor(private readonly app: AppImpl) {}

  async start() {
    this.open(await Linking.getInitialURL());
    Linking.addEventListener("url", ({ url }) => this.open(url));
  }

  setDevice(device: DeviceRecord) {
    this.device = device;
    this.tryToOpen();
  }

  private open(url: string | null) {
    if (url !== LINK) return;
    this.isWaiting = true;
    this.tryToOpen();
  }

  private tryToOpen() {
    if (!this.device || !this.isWaiting) return;
    this.isWaiting = false;
    const ui = getUi(this.app);
    const screen = ui.getResolver().resolveDeviceSettings(this.device);
    if (screen) ui.startScreen(screen.routeName, screen.params);
  }
}
