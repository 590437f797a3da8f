/*
 * Chooses the text, picture and buttons of the page for a failed pairing. In errorScreen the
 * numbers 2 to 5 have fixed screens, whatever the code; any other number goes to firstScreen,
 * which looks up the code in firstScreens and falls back to a general connection error. The
 * presenter uses hasOwnScreen to tell which codes lead here under their own name.
 */
import type { AppImpl, ConnectorFailureCode, Picture } from "@framework";
import { pictures } from "@ui/Pictures/pictures";
import { scenes } from "../Drawing/scenes";

export type PairingErrorScreen = {
  title: string;
  message: string;
  image: Picture;
  button: string;
  /** Text of the link that leads on. */
  actionLabel?: string;
};

/**
 * The subject becomes part of two string keys: "timeout" leads to
 * pair_device_page__error_timeout_title and pair_device_page__error_timeout_text. A new entry
 * therefore needs both strings. With "as const" the subjects stay literal types, so the compiler
 * can check the keys.
 */
const firstScreens = {
  "connector-failure.device-need-to-pair-again": { subject: "disconnected", image: scenes.linkLost },
  "connector-failure.disconnected-on-pairing": { subject: "disconnected", image: scenes.linkLost },
  "connector-failure.connection-timeout": { subject: "timeout", image: pictures.graphic_error_B01b },
  "connector-failure.device-registration-failed": { subject: "setup_fail", image: scenes.setupFailed },
  "connector-failure.unsupported-device-detected": {
    subject: "unsupported_device_detected",
    image: scenes.golfApp,
  },
} as const;

type CodeWithScreen = keyof typeof firstScreens;

/**
 * A true result also narrows the type, which is what allows the code to be used as a key of
 * firstScreens.
 */
export const hasOwnScreen = (code: ConnectorFailureCode): code is CodeWithScreen =>
  Object.hasOwn(firstScreens, code);

function firstScreen(app: AppImpl, code?: ConnectorFailureCode): PairingErrorScreen {
  const strings = app.strings();
  const tryAgain = strings.discover_device_page__try_again;
  if (!code || !hasOwnScreen(code))
    return {
      title: strings.pair_device_page__connection_error,
      message: "",
      image: scenes.linkLost,
      button: tryAgain,
    };
  const { subject, image } = firstScreens[code];
  // Here the button offers the download and the link cancels. The handlers in PairDevicePresenter
  // make the same distinction by the code, so the two have to be changed together.
  const isUnsupported = subject === "unsupported_device_detected";
  return {
    title: strings[`pair_device_page__error_${subject}_title`],
    message: strings[`pair_device_page__error_${subject}_text`],
    image,
    button: isUnsupported ? strings.download_button : tryAgain,
    actionLabel: isUnsupported ? strings.cancel_button : undefined,
  };
}

/** The advice becomes more thorough when the same error returns. */
export function errorScreen(
  app: AppImpl,
  code: ConnectorFailureCode | undefined,
  number: number,
): PairingErrorScreen {
  const strings = app.strings();
  const tryAgain = strings.discover_device_page__try_again;
  const actionLabel = strings.pair_device_page__action_label_text;
  // The screens 3 and 4 carry the link that leads on to 4 and 5, while 2 and 5 offer just the
  // button. A timeout with number 1 reaches the default and gets the text about timeouts.
  switch (number) {
    case 2:
      return {
        title: strings.pair_device_page__error_2nd_screen_title,
        message: strings.pair_device_page__error_2nd_screen_text,
        image: scenes.tryAgain,
        button: tryAgain,
      };
    case 3:
      return {
        title: strings.pair_device_page__error_3rd_screen_title,
        message: strings.pair_device_page__error_3rd_screen_text,
        image: app.getPlatform() === "ios" ? scenes.forgetOnIos : scenes.forgetOnAndroid,
        button: tryAgain,
        actionLabel,
      };
    case 4:
      return {
        title: strings.pair_device_page__error_reset_screen_title,
        message: strings.pair_device_page__error_reset_screen_text,
        image: scenes.updateByComputer,
        button: strings.pair_device_page__no_thanks_button_title,
        actionLabel,
      };
    case 5:
      return {
        title: strings.pair_device_page__error_permanent_screen_title,
        message: strings.pair_device_page__error_permanent_screen_text,
        image: scenes.useComputer,
        button: strings.pair_device_page__i_will_try_again_button_title,
      };
    default:
      return firstScreen(app, code);
  }
}
