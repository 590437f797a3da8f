/*
 * Observes the state of each connector and turns it into whatever the user has to see: permission
 * questions, the location alert, firmware overlays and connection errors. Each state runs through
 * `follow`, which serves the settings link and the firmware overlay first and then decides whether
 * prompts are due. Prompts need a paired device and an inactive mock daemon.
 */
import type { AppImpl, ConnectorError, ConnectorState } from "@framework";
import { FirmwareUpdateOverlay } from "../FirmwareUpdate/FirmwareUpdateOverlay";
import type { KinetraActionOverlayPresenter } from "../Overlays/KinetraActionOverlayPresenter";
import { DeviceSettingsLink } from "./DeviceSettingsLink";
import { LocationServicesAlert } from "./LocationServicesAlert";
import { PermissionPrompts } from "./PermissionPrompts";
import { showConnectionTrouble } from "./showConnectionTrouble";

/** Shows what devices need from the user, whatever screen is open. */
export class DeviceWatch {
  private readonly settingsLink: DeviceSettingsLink;
  private readonly permissions: PermissionPrompts;
  private readonly locationServices: LocationServicesAlert;
  private readonly firmwareUpdate: FirmwareUpdateOverlay;
  /**
   * Compares error objects by identity, so a new object with the same failure is told again. Being
   * weak, the set does not keep old errors in memory.
   */
  private readonly toldErrors = new WeakSet<ConnectorError>();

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

  private follow(
    connectorId: string,
    { paired, error, mockDaemonActive, locationAvailable }: ConnectorState,
  ) {
    // With nothing paired this is undefined, which removes the connector's device from the link.
    this.settingsLink.setDevice(connectorId, paired[0]);
    this.firmwareUpdate.follow(connectorId, paired);
    if (mockDaemonActive || !paired.length || this.permissions.isAsking()) return this.tell(error);
    // `ask` changes its stage before its first await, so a state arriving meanwhile does not ask
    // twice. An error in the state that starts the questions stays unmarked, and a later state can
    // still show it.
    if (this.permissions.areAsked()) this.tell(error);
    else void this.permissions.ask();
    if (!locationAvailable) void this.locationServices.check();
  }

  /** The connector keeps an error in its state until the next change, but the user should see it once. */
  private tell(error: ConnectorError | null) {
    if (!error?.failure || this.toldErrors.has(error)) return;
    this.toldErrors.add(error);
    showConnectionTrouble(this.app, error.failure);
  }
}
