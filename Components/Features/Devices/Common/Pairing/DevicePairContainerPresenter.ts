/*
 * Runs the pairing of a device as a chain of steps, holding just the current one. The way leads
 * from choosing a type through tips and search to pairing; repeated failures in the last two lead
 * to troubleshooting, which goes back to the search. Each step reports through callbacks made
 * here, and moveTo swaps the step and presents it. Cancelling the first step ends the whole flow,
 * while cancelling a later one returns to the first.
 */
import type { AppImpl, DeviceRecord, DeviceType, DiscoveredDevice } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { type PresenterAndView, presenterAndView } from "@ui/Binding/Presenter";
import { KinetraTutorialView } from "@ui/Controls/Tutorials/KinetraTutorialView";
import type { Screens } from "@ui/Navigation/Screens";
import { Theme } from "@ui/Theme/Theme";
import { type BluetoothNoticeProps, describeBluetoothOff } from "./BluetoothNotice";
import { DiscoverDevicePresenter } from "./DiscoverDevicePresenter";
import { DiscoverDeviceView } from "./DiscoverDeviceView";
import { PairDevicePresenter } from "./PairDevicePresenter";
import { PairDeviceView } from "./PairDeviceView";
import {
  PairingTipsTutorialPresenter,
  PairingTroubleshootingTipsTutorialPresenter,
} from "./PairingTipsTutorialPresenter";
import { SelectTypePresenter } from "./SelectTypePresenter";
import { SelectTypeView } from "./SelectTypeView";
import { SUCCESS_TIME } from "./successTime";

export type DevicePairContainerProps = {
  currentPresenterAndView: PresenterAndView;
  /** Set while Bluetooth is off. */
  bluetooth: BluetoothNoticeProps | null;
};

/** Shows the steps of pairing one after the other. Each has its own presenter. */
export class DevicePairContainerPresenter extends BasePresenter<DevicePairContainerProps> {
  static override readonly missingApp = "DevicePairContainerPresenterApp parameter is required";
  private readonly callback: Screens["DevicePairContainerView"]["addDeviceCallback"];
  /**
   * Replaced as a whole on each move. Steps are built anew and not reused, so no state of an
   * earlier search or attempt carries over.
   */
  private step: PresenterAndView;
  /**
   * Starts as true so that no notice flashes up before the connector has reported its state.
   */
  private isBluetoothOn = true;

  constructor({ app, addDeviceCallback }: { app: AppImpl } & Screens["DevicePairContainerView"]) {
    super({ app });
    this.callback = addDeviceCallback;
    // Set directly and not through moveTo, so nothing is presented during construction. It must
    // follow super, because the new step reads this.app at once.
    this.step = this.typeSelection();
  }

  presentedData(): DevicePairContainerProps {
    // The first step shows its own notice that Bluetooth is off.
    const isTold = this.isBluetoothOn || this.step.presenter instanceof SelectTypePresenter;
    return {
      currentPresenterAndView: this.step,
      bluetooth: isTold ? null : describeBluetoothOff(this.app),
    };
  }

  protected override onBound() {
    // Follows the first connector, the same one whose settings the notice opens.
    this.queries.follow(this.app.getConnectors().at(0)?.query(), ({ connectionAvailable }) => {
      // The connector's state holds more than this flag, so reports that leave the flag unchanged
      // are dropped here and do not present the container again.
      if (connectionAvailable === this.isBluetoothOn) return;
      this.isBluetoothOn = connectionAvailable;
      this.present();
    });
  }

  /**
   * The current step decides first. If it has no handler, or its handler returns nothing, the
   * answer is false, meaning that the press was not handled here.
   */
  onHardwareBack() {
    return this.step.presenter.onHardwareBack?.() ?? false;
  }

  private moveTo(step: PresenterAndView) {
    this.step = step;
    this.present();
  }

  /**
   * An arrow function, because it is handed over as a bare `cancelled` callback and would
   * otherwise lose `this`.
   */
  private startAgain = () => this.moveTo(this.typeSelection());

  private typeSelection() {
    const typeSelectedCallback = {
      // The type lives on in the closures of the following steps and not in a field, so it cannot
      // disagree with the step on show.
      typeSelected: (type: DeviceType) => this.showTips(type),
      cancelled: () => this.callback.cancelled(),
    };
    return presenterAndView(new SelectTypePresenter({ app: this.app, typeSelectedCallback }), SelectTypeView);
  }

  private showTips(deviceType: DeviceType) {
    const pairingTipsCallback = { skip: () => this.search(deviceType), cancelled: this.startAgain };
    const parts = { app: this.app, deviceType, pairingTipsCallback };
    this.moveTo(presenterAndView(new PairingTipsTutorialPresenter(parts), KinetraTutorialView));
  }

  private showTroubleshooting(deviceType: DeviceType) {
    // Leaving these tips starts a new search for the same type, so a user can go round between
    // search and troubleshooting as often as needed.
    const pairingTipsCallback = { skip: () => this.search(deviceType), cancelled: this.startAgain };
    const parts = { app: this.app, deviceType, pairingTipsCallback };
    this.moveTo(
      presenterAndView(new PairingTroubleshootingTipsTutorialPresenter(parts), KinetraTutorialView),
    );
  }

  private search(deviceType: DeviceType) {
    const deviceSelectedCallback = {
      deviceSelected: (device: DiscoveredDevice, colorIndex: number) => this.pair(device, colorIndex),
      cancelled: this.startAgain,
      noDeviceFound: () => this.showTroubleshooting(deviceType),
    };
    // A new presenter for each search is required, since one that has handed over a device ignores
    // further choices.
    const presenter = new DiscoverDevicePresenter({ app: this.app, deviceType, deviceSelectedCallback });
    this.moveTo(presenterAndView(presenter, DiscoverDeviceView));
  }

  private pair(device: DiscoveredDevice, deviceColorIndex: number) {
    // The colour index makes a round trip: it goes in as deviceColorIndex, and finish stores the
    // one that devicePaired hands back.
    const pairDeviceCallback = {
      devicePaired: (record: DeviceRecord, colorIndex: number) => this.finish(record, colorIndex),
      cancelled: this.startAgain,
      // Goes to troubleshooting by the type of the found device, because this step is given no
      // separate type.
      devicePairingProblemsRepeated: () => this.showTroubleshooting(device.type),
    };
    const parts = { app: this.app, device, deviceColorIndex, pairDeviceCallback };
    this.moveTo(presenterAndView(new PairDevicePresenter(parts), PairDeviceView));
  }

  private finish(device: DeviceRecord, colorIndex: number) {
    // Not awaited, so the report of success does not depend on how long storing the colour takes.
    void Theme.storeDeviceColor(this.app, device.id, colorIndex);
    // There is no moveTo here, so the pairing step stays current while the timer runs, and the
    // owner of the flow hears of the success afterwards.
    setTimeout(() => this.callback.success(device), SUCCESS_TIME);
  }
}
