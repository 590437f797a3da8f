import type { AppImpl, ConnectorState } from "../../../../Frameworks";
import { FirmwareUpdateOverlay } from "../FirmwareUpdate/FirmwareUpdateOverlay";
import type { KinetraActionOverlayPresenter } from "../Overlays/KinetraActionOverlayPresenter";
import { DeviceSettingsLink } from "./DeviceSettingsLink";
import { LocationServicesAlert } from "./LocationServicesAlert";
import { PermissionPrompts } from "./PermissionPrompts";
import { showConnectionTrouble } from "./showConnectionTrouble";

/** What the devices ask of the user, whatever screen is open. */
export class DeviceWatch {
  private readonly settingsLink: DeviceSettingsLink;
  private readonly permissions: PermissionPrompts;
  private readonly locationServices: LocationServicesAlert;
  private readonly firmwareUpdate: FirmwareUpdateOverlay;

  constructor(
    private readonly app: AppImpl,
    overlay: KinetraActionOverlayPresenter,
  ) {
    this.settingsLink = new DeviceSettingsLink(app);
    this.permissions = new PermissionPrompts(app);
    this.locationServices = new LocationServicesAlert(app);
    this.firmwareUpdate = new FirmwareUpdateOverlay(app, overlay);
  }

  start() {
    for (const connector of this.app.getConnectors())
      connector.query().observe({ changed: (state) => this.follow(connector.getIdentifier(), state) });
    void this.settingsLink.start();
  }

  private follow(connectorId: string, state: ConnectorState) {
    const [device] = state.paired;
    if (device) this.settingsLink.setDevice(device);
    this.firmwareUpdate.follow(connectorId, state.paired);
    if (state.mockDaemonActive || !device || this.permissions.isAsking()) {
      if (state.error?.failure) showConnectionTrouble(this.app, state.error.failure);
      return;
    }
    void this.permissions.ask();
    if (!state.locationAvailable) void this.locationServices.check();
  }
}
