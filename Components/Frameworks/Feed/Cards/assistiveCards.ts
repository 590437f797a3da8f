/*
 * Decides which prompts the feed shows, as a pure function of the circumstances. Each rule pairs a
 * kind of prompt with a `details` function, and `cardOf` turns a rule into one card or none, first
 * checking whether the user has hidden that kind. `assistiveCards` runs the rules in table order,
 * device cards first. The order of the tables is thus the order on screen.
 */
import type { DeviceRecord } from "@framework/Devices/DeviceRecord";
import type { MigrationStatus } from "@framework/Migration/MigrationState";
import type { UserProfile } from "@framework/Records/UserProfile";
import type { DismissedCardEntry } from "../DismissedCardEntry";
import { isCardShown } from "../dismissedCards";
import type { AssistiveCard } from "../FeedDocument";
import type { PromptKind } from "../PromptKind";

/** Everything that decides which prompts are shown. A field is absent until it has been read. */
export type Circumstances = {
  /**
   * While this is absent, only rules with `isAlwaysVisible` can give a card, so a dismissed one
   * doesn't flash up at the start.
   */
  dismissals?: DismissedCardEntry[];
  devices: DeviceRecord[];
  isBluetoothOn: boolean;
  isLargeSync: boolean;
  isConnected: boolean;
  isPhoneSupported: boolean;
  profile: UserProfile | null;
  migration?: MigrationStatus;
  isSocialOn: boolean;
  isHealthStoreLinked?: boolean;
  isRatingWanted: boolean;
  isHelpOffered: boolean;
  hasActivities: boolean;
  /** The user has agreed on the card, and the answer is being saved. */
  isImprovementBusy: boolean;
  areStatisticsDue: boolean;
  /** Null before the tutorial was first opened. */
  tutorialPage?: number | null;
};

type Details = Omit<AssistiveCard, "type">;
type Rule = {
  type: PromptKind;
  /** Shown whether or not the user has dismissed it: a state of its own decides. */
  isAlwaysVisible?: boolean;
  /**
   * Any object means a card, even an empty one, and its fields are copied into the card. False or
   * undefined means none.
   */
  details(circumstances: Circumstances): Details | false | undefined;
};

const TUTORIAL_DONE = -1;

/**
 * Makes a rule from a plain condition. The empty object is truthy, so it gives a card without
 * details.
 */
const when =
  (holds: (circumstances: Circumstances) => boolean): Rule["details"] =>
  (circumstances) =>
    holds(circumstances) && {};

/**
 * Makes a rule for the first device, in list order, that meets the condition. With Bluetooth off
 * there is no card, whatever the devices say.
 */
const firstDevice =
  (isMeant: (device: DeviceRecord) => boolean): Rule["details"] =>
  ({ isBluetoothOn, devices }) => {
    const device = isBluetoothOn && devices.find(isMeant);
    return device && { device };
  };

const isVisible = ({ dismissals }: Circumstances, kind: PromptKind) =>
  dismissals !== undefined && isCardShown(dismissals, kind);

/**
 * Kept out of the table below because it replaces all of those cards instead of joining them.
 */
const ADD_DEVICE: Rule = { type: "add-device", details: when(({ devices }) => devices.length === 0) };

const TROUBLE: Rule = {
  type: "trouble-reconnecting",
  details: firstDevice(({ connection }) => connection.status === "trouble-reconnecting"),
};

/**
 * Its rule below also asks for the trouble card, through `cardOf` so that dismissals count: once
 * the trouble card is hidden, this one may show.
 */
const outOfSync = firstDevice(({ sync }) => sync.status === "out-of-sync");

/** In the order of the feed. */
const DEVICE_RULES: Rule[] = [
  { type: "feedback", isAlwaysVisible: true, details: when(({ isRatingWanted }) => isRatingWanted) },
  TROUBLE,
  { type: "out-of-sync", details: (one) => cardOf(TROUBLE, one).length === 0 && outOfSync(one) },
  {
    type: "no-wifi-internet-connection",
    details: when(
      ({ isBluetoothOn, devices }) =>
        isBluetoothOn &&
        devices.some(({ internetConnectionStatus }) => internetConnectionStatus === "waiting-for-wifi"),
    ),
  },
  { type: "firmware-update-available", details: firstDevice(({ software }) => software.updateAvailable) },
  {
    type: "sync-large-files",
    isAlwaysVisible: true,
    details: when(({ isBluetoothOn, isLargeSync }) => isBluetoothOn && isLargeSync),
  },
  { type: "bluetooth-off", isAlwaysVisible: true, details: when(({ isBluetoothOn }) => !isBluetoothOn) },
];

/**
 * Shown with or without a device. The two health store rules compare with `false` and `true`
 * exactly, because an unread value must match neither. "help-us-improve" checks the dismissal
 * itself, so that it can stay up while an answer is being saved even if it has been hidden.
 */
const OTHER_RULES: Rule[] = [
  { type: "welcome-migrated", details: when(({ migration }) => migration === "completed") },
  { type: "welcome-manual", details: when(({ migration }) => migration === "skipped") },
  { type: "welcome-fairlo", details: when(({ migration }) => migration === "completedFairlo") },
  { type: "no-internet-connection", details: when(({ isConnected }) => !isConnected) },
  { type: "intro-social", details: when((one) => one.isSocialOn && !isPublic(one)) },
  { type: "search-social", details: when((one) => one.isSocialOn && isPublic(one)) },
  {
    type: "get-started-ah-gf",
    details: when(({ isHealthStoreLinked }) => isHealthStoreLinked === false),
  },
  { type: "intro-mass-ah-gf", details: when(({ isHealthStoreLinked }) => isHealthStoreLinked === true) },
  { type: "let-us-help", isAlwaysVisible: true, details: when(({ isHelpOffered }) => isHelpOffered) },
  {
    type: "unsupported-phone",
    details: when(({ devices, isPhoneSupported }) => devices.length > 0 && !isPhoneSupported),
  },
  {
    type: "help-us-improve",
    isAlwaysVisible: true,
    details: when(
      (one) => one.isImprovementBusy || (!sendsUsageData(one.profile) && isVisible(one, "help-us-improve")),
    ),
  },
  { type: "auto-pauses", details: when(({ hasActivities }) => hasActivities) },
  { type: "statistics-and-rankings", details: when(({ areStatisticsDue }) => areStatisticsDue) },
  {
    type: "fit-score-tutorial",
    // Unread (undefined) gives no card, and neither does -1. Null, a tutorial never opened, gives
    // page 0, and 3 gives page 3. The trait is required in each case.
    details: ({ tutorialPage, profile }) =>
      tutorialPage !== undefined &&
      tutorialPage !== TUTORIAL_DONE &&
      (profile?.traits ?? []).some(({ trait }) => trait === "HasFitScore") && { page: tutorialPage ?? 0 },
  },
];

/**
 * A missing profile counts as not public, so it leads to "intro-social" and not to
 * "search-social".
 */
const isPublic = ({ profile }: Circumstances) => profile?.profile_share_level === "PUBLIC";

/**
 * A missing profile or preference counts as a no.
 */
export const sendsUsageData = (profile: UserProfile | null) =>
  profile?.user_prefs?.anonymous_upload_enabled === true;

/**
 * Returns a list of one or none, so that callers can join the results with `flatMap` and spread.
 * `details` isn't called for a hidden card.
 */
function cardOf({ type, isAlwaysVisible, details }: Rule, circumstances: Circumstances): AssistiveCard[] {
  const found = (isAlwaysVisible || isVisible(circumstances, type)) && details(circumstances);
  return found ? [{ type, ...found }] : [];
}

export function assistiveCards(circumstances: Circumstances): AssistiveCard[] {
  // Once the user has hidden "add-device" this is empty, and the device rules apply even without a
  // device: with Bluetooth off, "bluetooth-off" then appears.
  const addDevice = cardOf(ADD_DEVICE, circumstances);
  const ofDevices = addDevice.length > 0 ? addDevice : cardsOf(DEVICE_RULES, circumstances);
  return [...ofDevices, ...cardsOf(OTHER_RULES, circumstances)];
}

const cardsOf = (rules: Rule[], circumstances: Circumstances) =>
  rules.flatMap((rule) => cardOf(rule, circumstances));
