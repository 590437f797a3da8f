/*
 * Supplies a tutorial view with the pairing advice for one device type. The base class builds all
 * props and asks messagesOf for the pages; the subclass overrides just that method to show other
 * pages with the same buttons and ways out.
 */
import type { AppImpl, DeviceType } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { KinetraTutorialViewProps } from "@ui/Controls/Tutorials/KinetraTutorialView";
import type { DeviceFeature } from "@ui/DeviceFeature";
import { deviceFeatureOf } from "../deviceFeatureOf";
import { openPairingHelp } from "./pairingEvents";

type Parts = {
  app: AppImpl;
  deviceType: DeviceType;
  /**
   * Both functions are passed to the view without their object, so they must not depend on this.
   */
  pairingTipsCallback: { skip(): void; cancelled(): void };
};

/** Explains how to prepare the device. */
export class PairingTipsTutorialPresenter extends BasePresenter<KinetraTutorialViewProps> {
  constructor(private readonly parts: Parts) {
    super(parts);
  }

  presentedData(): KinetraTutorialViewProps {
    const { app, deviceType, pairingTipsCallback } = this.parts;
    const strings = app.strings();
    // A type without a feature gives a tutorial with no messages, though the button texts and
    // callbacks are still set.
    const feature = deviceFeatureOf(app, deviceType);
    return {
      tutorialMessages: feature ? this.messagesOf(feature) : [],
      skipButtonText: strings.tutorial_skip_button_text,
      nextButtonText: strings.tutorial_next_button_text,
      okButtonText: strings.tutorial_ok_button_text,
      testIdPrefix: "Pairing Tips",
      onSkip: pairingTipsCallback.skip,
      onBack: pairingTipsCallback.cancelled,
      onHelpPressed: () => openPairingHelp(app, "pairingTipsTutorial"),
    };
  }

  onHardwareBack() {
    this.parts.pairingTipsCallback.cancelled();
    // True marks the press as handled, so that the default action for the back button does not
    // follow.
    return true;
  }

  protected messagesOf(feature: DeviceFeature) {
    return feature.getHappyFlowPairingTutorialMessages();
  }
}

/** More advice, after searching or pairing has failed several times. */
export class PairingTroubleshootingTipsTutorialPresenter extends PairingTipsTutorialPresenter {
  protected override messagesOf(feature: DeviceFeature) {
    return feature.getTroubleshootingPairingTutorialMessages();
  }
}
