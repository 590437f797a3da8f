/*
 * Runs `assistiveCards` on a quiet situation with a few changes per row and compares the cards and
 * their order. Each card is reduced to a short string, so a row shows at a glance which device or
 * page it carries.
 */
import { expect, test } from "vitest";
import type { DeviceRecord } from "../../Devices/DeviceRecord";
import type { UserProfile } from "../../Records/UserProfile";
import { assistiveCards, type Circumstances } from "./assistiveCards";

const newDevice = (id: string, changes: object = {}) =>
  ({ id, connection: {}, sync: {}, software: {}, ...changes }) as DeviceRecord;
const troubled = newDevice("troubled", { connection: { status: "trouble-reconnecting" } });
/**
 * Out of sync and due for an update at once, so it can match two rules.
 */
const lagging = newDevice("lagging", {
  sync: { status: "out-of-sync" },
  software: { updateAvailable: true },
});
const hidden = (types: string) => ({ types, showCard: false });
/**
 * These profiles agree to send usage data, which keeps the "help-us-improve" card out of the other
 * rows.
 */
const withTraits = (...traits: string[]) =>
  ({
    traits: traits.map((trait) => ({ trait })),
    user_prefs: { anonymous_upload_enabled: true },
  }) as UserProfile;

/**
 * Chosen so that no rule applies, as the first row proves. Whatever a row yields therefore comes
 * from its own changes.
 */
const QUIET: Circumstances = {
  dismissals: [],
  devices: [newDevice("watch")],
  isBluetoothOn: true,
  isLargeSync: false,
  isConnected: true,
  isPhoneSupported: true,
  profile: withTraits(),
  isSocialOn: false,
  isRatingWanted: false,
  isHelpOffered: false,
  hasActivities: false,
  isImprovementBusy: false,
  areStatisticsDue: false,
};

// With no device, the wanted rating gives no card, because "add-device" displaces all device
// cards. With two devices, the trouble card of one suppresses "out-of-sync" for the other until it
// is dismissed. With unread dismissals, only a card that ignores them appears.
test.each<[string, Partial<Circumstances>, string[]]>([
  ["nothing to tell", {}, []],
  ["no device", { devices: [], isBluetoothOn: false, isRatingWanted: true }, ["add-device"]],
  [
    "no device, and none wanted",
    { devices: [], isBluetoothOn: false, dismissals: [hidden("add-device")] },
    ["bluetooth-off"],
  ],
  [
    "two devices in trouble",
    { devices: [lagging, troubled] },
    ["trouble-reconnecting troubled", "firmware-update-available lagging"],
  ],
  [
    "only one of them is news",
    { devices: [lagging, troubled], dismissals: [hidden("trouble-reconnecting")] },
    ["out-of-sync lagging", "firmware-update-available lagging"],
  ],
  [
    "the dismissals have not been read",
    { dismissals: undefined, hasActivities: true, isConnected: false, isHelpOffered: true },
    ["let-us-help"],
  ],
  [
    "the user says yes to usage data",
    { isImprovementBusy: true, dismissals: [hidden("help-us-improve")] },
    ["help-us-improve"],
  ],
  ["a tutorial begun", { profile: withTraits("HasFitScore"), tutorialPage: 3 }, ["fit-score-tutorial 3"]],
  ["a tutorial seen", { profile: withTraits("HasFitScore"), tutorialPage: -1 }, []],
  ["a tutorial not read", { profile: withTraits("HasFitScore") }, []],
])("%s", (_, changes, expected) => {
  const cards = assistiveCards({ ...QUIET, ...changes });
  // The device id wins over the page: `fit-score-tutorial 3` has only a page. With neither, the
  // join leaves a space at the end, which `trim` removes.
  expect(cards.map(({ type, device, page }) => [type, device?.id ?? page].join(" ").trim())).toEqual(
    expected,
  );
});
