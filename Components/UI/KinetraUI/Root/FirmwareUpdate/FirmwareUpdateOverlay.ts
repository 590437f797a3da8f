/*
 * Turns the firmware status of paired devices into an action overlay. `follow` receives a
 * connector's devices with each state and either shows the matching texts and view or ends the
 * progress that this connector began. The progress kept between calls decides whether the current
 * view can stay, and it is dropped once a result is shown.
 */
import type { AppImpl, DeviceRecord, FirmwareUpdateStatus } from "@framework";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { ActionOverlayProps } from "../Overlays/ActionOverlayProps";
import type { KinetraActionOverlayPresenter } from "../Overlays/KinetraActionOverlayPresenter";
import { KinetraFirmwareUpdatePresenter } from "./KinetraFirmwareUpdatePresenter";
import { KinetraFirmwareUpdateView } from "./KinetraFirmwareUpdateView";

type Texts = Pick<ActionOverlayProps, "title" | "primaryText" | "primaryButtonText">;
type Strings = ReturnType<AppImpl["strings"]>;

/**
 * A status without an entry, such as "idle", means that there is nothing to show. The texts are
 * functions so that they use the strings and the device of the moment. Only the two results have a
 * button text.
 */
const TEXTS: Partial<Record<FirmwareUpdateStatus, (strings: Strings, device: DeviceRecord) => Texts>> = {
  "firmware-update-in-progress": (strings, { type }) => ({
    title: strings.device__firmware_update_in_progress_title,
    primaryText:
      type.description === "watch"
        ? strings.device__firmware_update_in_progress_watch_description_text
        : strings.device__firmware_update_in_progress_band_description_text,
  }),
  "firmware-update-rebooting": (strings) => ({
    title: strings.device__firmware_update_rebooting_title,
    primaryText: strings.device__firmware_update_in_progress_band_description_text,
  }),
  "firmware-update-success": (strings) => ({
    title: strings.device__firmware_update_success_title,
    primaryText: strings.device__firmware_update_success_description_text,
    primaryButtonText: strings.ok_button,
  }),
  "firmware-update-failed": (strings) => ({
    title: strings.device__firmware_update_failed_title,
    primaryText: strings.device__firmware_update_failed_description_text,
    primaryButtonText: strings.ok_button,
  }),
};

/**
 * The unfinished update on display. Results are not kept here.
 */
type Progress = {
  connectorId: string;
  deviceId: string;
  status: FirmwareUpdateStatus;
  presenterAndView: NonNullable<ActionOverlayProps["presenterAndView"]>;
};

/** Shows the progress and the result of a software update above all screens. */
export class FirmwareUpdateOverlay {
  private progress: Progress | null = null;

  constructor(
    private readonly app: AppImpl,
    private readonly overlay: KinetraActionOverlayPresenter,
  ) {}

  follow(connectorId: string, paired: DeviceRecord[]) {
    // Takes the first device whose status has texts. Further devices of the same connector are not
    // shown while it has one.
    const device = paired.find(({ software }) => TEXTS[software.firmwareUpdate.status]);
    const texts = device && TEXTS[device.software.firmwareUpdate.status];
    if (texts) this.show(connectorId, device, texts(this.app.strings(), device));
    else if (this.progress?.connectorId === connectorId) this.endProgress(this.progress);
  }

  private show(connectorId: string, { id: deviceId, software }: DeviceRecord, texts: Texts) {
    const { status } = software.firmwareUpdate;
    const { progress } = this;
    // From 10 to 20 percent within "firmware-update-in-progress", device and status are the same
    // and the view stays, so its presenter keeps its percentage. The change to
    // "firmware-update-rebooting" makes a new view, because a presenter's status is fixed.
    const isSame = progress?.deviceId === deviceId && progress.status === status;
    const presenterAndView = isSame ? progress.presenterAndView : this.newView(deviceId, status);
    const isOver = status === "firmware-update-success" || status === "firmware-update-failed";
    // With null here, the next state, now "idle", finds no progress to end, so it does not hide
    // the result before the user has read it.
    this.progress = isOver ? null : { connectorId, deviceId, status, presenterAndView };
    // Changes the connector's own record, so that it does not report the same result again.
    if (isOver) software.firmwareUpdate.status = "idle";
    this.overlay.showActionOverlay({ ...texts, presenterAndView, hideAfterAction: true });
  }

  /** For updates that end without a result, or whose device has been removed. */
  private endProgress({ presenterAndView }: Progress) {
    this.progress = null;
    // Another overlay may have taken this one's place, and that one must stay.
    if (this.overlay.isShowing(presenterAndView)) this.overlay.resetAndHideOverlay();
  }

  private newView(deviceId: string, status: FirmwareUpdateStatus) {
    const presenter = new KinetraFirmwareUpdatePresenter({ app: this.app, deviceId, status });
    return presenterAndView(presenter, KinetraFirmwareUpdateView);
  }
}
