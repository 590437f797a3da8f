/*
 * Takes one discovered device through pairing and turns each step into the props of a page. The
 * current step is held in stage: connector states arrive in take, which moves the stage on and
 * presents it, and presentedData derives the texts, the PIN field, the error screen and the
 * pictures from it. What the user does goes the other way, as calls to the connector or the
 * callback. When pairing has succeeded or the user leaves, the queries are closed before the
 * callback is told.
 */
import {
  type AppImpl,
  type ConnectorError,
  type ConnectorState,
  type DeviceRecord,
  type DiscoveredDevice,
  LinkProvider,
  MAX_TRACKING_SUBSEQUENT_ERROR_OCCURRENCE,
  type Picture,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { Theme } from "@ui/Theme/Theme";
import { Alert } from "react-native";
import { askForNotifications } from "../askForNotifications";
import { scenes } from "../Drawing/scenes";
import { deviceFeatureOf } from "../deviceFeatureOf";
import { errorScreen, hasOwnScreen, type PairingErrorScreen } from "./errorScreens";
import { openPairingHelp, trackPairing } from "./pairingEvents";
import { type PairingStage, stageTexts } from "./pairingStages";
import { SUCCESS_TIME } from "./successTime";

const TAG = "PINPadPresenter";

export type PairDeviceProps = {
  title?: string;
  subtitle?: string;
  isWrongPin: boolean;
  /** Null unless the user has to type the PIN. */
  pinLength: number | null;
  errorScreen: PairingErrorScreen | null;
  /** The device and its badge. Empty if the page shows a text or the PIN field instead. */
  deviceImages: Picture[];
  /** Colour behind the device once it is paired. */
  successColor: string | null;
  onPinInserted(pin: number): void;
  onFooterButtonPressed(): void;
  onForward(): void;
  onHelp(): void;
  onBack(): void;
};

type Parts = {
  app: AppImpl;
  device: DiscoveredDevice;
  deviceColorIndex: number;
  pairDeviceCallback: {
    devicePaired(device: DeviceRecord, colorIndex: number): void;
    cancelled(): void;
    devicePairingProblemsRepeated(): void;
  };
};

export class PairDevicePresenter extends BasePresenter<PairDeviceProps> {
  static override readonly missingApp = `${TAG}App parameter is required`;
  private readonly device: DiscoveredDevice;
  private readonly colorIndex: number;
  private readonly callback: Parts["pairDeviceCallback"];
  private readonly connector;
  private stage: PairingStage = { name: "waiting" };
  /**
   * Follows each state, also one without an error, which sets it back to null. Errors are compared
   * by identity, so a second wrong PIN counts as new if it comes as a new object.
   */
  private lastError: ConnectorError | null = null;

  constructor({ app, device, deviceColorIndex, pairDeviceCallback }: Parts) {
    super({ app });
    if (!device) throw new Error(`${TAG}Device parameter is required`);
    this.device = device;
    this.colorIndex = deviceColorIndex;
    this.callback = pairDeviceCallback;
    // There may be no connector for the type, so later calls use ?. and are skipped in that case.
    this.connector = app.getConnectorForType(device.type);
  }

  presentedData(): PairDeviceProps {
    const { stage } = this;
    return {
      ...stageTexts(this.app.strings(), stage),
      isWrongPin: stage.name === "pin" && stage.trouble !== undefined,
      pinLength: stage.name === "pin" ? this.device.type.pinLength : null,
      errorScreen: stage.name === "failed" ? errorScreen(this.app, stage.code, stage.screenNumber) : null,
      deviceImages: this.deviceImages(),
      successColor: stage.name === "paired" ? Theme.getDeviceColors()[this.colorIndex] : null,
      onPinInserted: this.onPinInserted,
      onFooterButtonPressed: this.onFooterButtonPressed,
      onForward: this.onForward,
      onHelp: () => openPairingHelp(this.app, "pairDeviceHelp"),
      onBack: this.onBack,
    };
  }

  /**
   * The stage is checked after follow, so a state delivered during that call counts, too: a device
   * that is already paired must not be connected again. Devices without the mechanism "v2" are not
   * connected at all; they get a message whose button leaves the page.
   */
  protected override onBound() {
    this.queries.follow(this.connector?.query(), (state) => this.take(state));
    if (this.stage.name === "paired") return;
    if (this.device.pairingMechanism === "v2") void this.connector?.connect(this.device.id);
    else this.tellOldSoftware();
  }

  onHardwareBack() {
    this.onBack();
    return true;
  }

  /**
   * The device comes first and its badge second. An empty list makes the view leave out the ring
   * as well.
   */
  private deviceImages() {
    const { name } = this.stage;
    const feature = deviceFeatureOf(this.app, this.device.type);
    if (!feature || (name !== "connecting" && name !== "paired")) return [];
    const badge = name === "paired" ? "done" : "loading";
    return [feature.getIconMedium({}, this.colorIndex), feature.getIconForStatus(badge)];
  }

  /**
   * The order of the branches is a ranking: a paired record beats an error, and an error beats the
   * status. An error that was seen before changes nothing, but it still keeps the status from
   * being looked at, so the PIN field or the failure page stays open.
   */
  private take({ paired, status, error }: ConnectorState) {
    const record = paired.find(({ id }) => id === this.device.id);
    // The connector keeps an error in its state until the next change, so it could be seen twice.
    const isNew = error !== this.lastError;
    this.lastError = error;
    if (record) this.succeed(record);
    else if (error) isNew && this.takeError(error);
    else if (status === "pairing") this.stage = { name: "connecting" };
    // Other devices of the family report, too, while a PIN is typed or a failure is read.
    else if (this.stage.name === "connecting") this.stage = { name: "waiting" };
    // Neither succeed nor takeError presents the stage it sets; that happens here for all
    // branches.
    this.present();
  }

  /**
   * Sorts an error into a stage. Codes about the PIN open the PIN field, and codes with a screen
   * of their own lead to the failure page. With any other error the PIN field stays open if it is
   * showing, so that the PIN can be typed again; otherwise the general failure page appears,
   * without a code.
   */
  private takeError({ failure, subsequentErrorOccurrence, pairingProblemsRepeated }: ConnectorError) {
    const code = failure?.code;
    switch (code) {
      case "connector-failure.pin-required":
        this.stage = { name: "pin" };
        return;
      case "connector-failure.wrong-pin":
        this.stage = { name: "pin", trouble: "wrong" };
        return;
      case "connector-failure.device-is-linked-with-another-account":
        // Keeps the device and its loading badge on the page behind the question.
        this.stage = { name: "connecting" };
        this.askForOwnership();
        return;
    }
    if (code && hasOwnScreen(code)) {
      // The count of the connector picks the screen: the third timeout in a row, for example,
      // gives screenNumber 3 and with it the third error screen instead of the text about
      // timeouts.
      this.stage = { name: "failed", code, screenNumber: subsequentErrorOccurrence };
      if (pairingProblemsRepeated && code !== "connector-failure.unsupported-device-detected")
        this.callback.devicePairingProblemsRepeated();
    } else if (this.stage.name === "pin") this.stage = { name: "pin", trouble: "connection" };
    else this.stage = { name: "failed", screenNumber: 1 };
  }

  private succeed(record: DeviceRecord) {
    // Comes first, because another state with the same record would report the device a second
    // time.
    this.queries.closeAll();
    this.stage = { name: "paired" };
    this.callback.devicePaired(record, this.colorIndex);
    this.app.getFeedbackManager().clearFailureCount();
    trackPairing(this.app, "pairSucceed");
    // Delayed, because the question would cover the page that shows the success.
    if (record.capabilities.settingsSync)
      setTimeout(() => void askForNotifications(this.app, record), SUCCESS_TIME);
  }

  /**
   * Accepting leaves the stage at "connecting", and the outcome arrives in take like that of any
   * other attempt. Declining ends the whole step, not just the question.
   */
  private askForOwnership() {
    const strings = this.app.strings();
    const { device, connector } = this;
    const text = this.withName(
      strings.pair_device_page__device_is_linked_with_another_account_message,
      "deviceName",
    );
    const decline = () => {
      this.queries.closeAll();
      void connector?.cancelTakeDeviceOwnership(device);
      this.callback.cancelled();
    };
    Alert.alert(strings.pair_device_page__error_title, text, [
      { text: strings.cancel_button, style: "cancel", onPress: decline },
      { text: strings.ok_button, onPress: () => void connector?.takeDeviceOwnership(device) },
    ]);
  }

  private tellOldSoftware() {
    const strings = this.app.strings();
    getUi(this.app).showActionOverlay({
      mode: "custom-image",
      title: strings.pair_device_page__error_old_software_device_detected_title,
      primaryText: this.withName(
        strings.pair_device_page__error_old_software_device_detected_description,
        "watch",
      ),
      image: scenes.updateByComputer,
      primaryButtonText: strings.ok_button,
      onPrimaryButtonPressed: this.onBack,
      hideAfterAction: true,
    });
  }

  /**
   * The texts call the placeholder for the name differently, "deviceName" in one and "watch" in
   * the other, so the caller has to pass the key that its text contains.
   */
  private withName(text: string, key: string) {
    return this.app.getLocalizer().substituteKey(text, key, this.device.name);
  }

  private isUnsupported() {
    return (
      this.stage.name === "failed" && this.stage.code === "connector-failure.unsupported-device-detected"
    );
  }

  /**
   * An arrow function, like the other handlers below, because presentedData passes it on without
   * its object and it still needs this. Whether the PIN was right is not known here; it shows in
   * the next states.
   */
  private onPinInserted = (pin: number) => {
    void this.connector?.pair(this.device.id, pin);
    trackPairing(this.app, "insertPin");
  };

  private onBack = () => {
    // Closed before disconnecting, so that the end of the connection is not taken for a step or a
    // failure of pairing.
    this.queries.closeAll();
    void this.connector?.disconnect(this.device.id);
    this.callback.cancelled();
  };

  /**
   * The button leaves the page after most failures. For an unsupported device it opens the
   * download page instead and the failure stays on show.
   */
  private onFooterButtonPressed = () => {
    if (!this.isUnsupported()) return this.onBack();
    this.track("OutboundLink", "GoToWebsite", "PeloraDownload");
    LinkProvider.openURL(LinkProvider.getPeloraDownloadWebsite(this.app.getPlatform()));
  };

  /**
   * Serves the link below the button. For an unsupported device that link is the cancel button,
   * hence onBack. Otherwise it turns to the next error screen without a new attempt, say from 3 to
   * 4, and does nothing once the limit is reached.
   */
  private onForward = () => {
    const { stage } = this;
    if (this.isUnsupported()) return this.onBack();
    if (stage.name !== "failed" || stage.screenNumber >= MAX_TRACKING_SUBSEQUENT_ERROR_OCCURRENCE) return;
    this.stage = { ...stage, screenNumber: stage.screenNumber + 1 };
    this.present();
  };
}
