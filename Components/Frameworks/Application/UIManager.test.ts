/*
 * Feeds login and import statuses to a UI manager in a given order and compares the sequence of
 * screens with the expected one, written as words separated by spaces. The user and migration
 * managers are replaced by bare queryables, so a test decides what arrives and when. The first
 * table varies the order of events with a complete profile; the second keeps the events and varies
 * the profile.
 */
import { newTestApp } from "@tests/newTestApp";
import { expect, test } from "vitest";
import type { MigrationState, MigrationStatus } from "../Migration/MigrationState";
import { newQueryable } from "../Queries/Queryable";
import type { UserProfile } from "../Records/UserProfile";
import { NOBODY, type UserRecord } from "../User/UserRecord";
import type { LoginStatus } from "../Web/WebConnectorState";

/**
 * findMissingDetails has nothing to report for this profile; the cases of the second table take
 * away or spoil one part of it.
 */
const COMPLETE = {
  gender: "F",
  birthdate: "1980-05-01",
  user_metrics: { weight_kg: 70, height_metres: 1.7 },
  user_prefs: { weight: "kg" },
} as UserProfile;

/** Tells the UI manager of one event after the other and gives the screens that it shows. */
function screensOf(events: (LoginStatus | MigrationStatus)[], profile: Partial<UserProfile> | null) {
  // The `idle` status is delivered first. The manager needs it as the previous status to take a
  // following `loggedOut` for the start of the app.
  const user = newQueryable<UserRecord>({ ...NOBODY, loginState: { status: "idle", error: null } }, "user");
  const migration = newQueryable<MigrationState>({ status: "idle", error: null }, "migration");
  const app = newTestApp({ getUserManager: () => user, getMigrationManager: () => migration });
  const manager = app.getUIManager();
  const screens: string[] = [];
  // Observes before `start`, so the list opens with "splash". A screen that is set again while it
  // shows is not listed twice.
  manager.query().observe({ changed: ({ state }) => state !== screens.at(-1) && void screens.push(state) });
  manager.start();
  for (const status of events) {
    // The four login statuses begin with "logg"; whatever does not is an import status.
    if (!status.startsWith("logg")) {
      migration.setState({ status: status as MigrationStatus });
      continue;
    }
    const content = status === "loggedIn" ? (profile as UserProfile | null) : null;
    user.setState({
      loginState: { status: status as LoginStatus, error: null },
      profileInfo: { ...NOBODY.profileInfo, content },
    });
  }
  return screens.join(" ");
}

test.each<[string, (LoginStatus | MigrationStatus)[], string]>([
  ["a stored sign-in", ["loggedIn", "notAvailable"], "splash home"],
  ["a stored sign-in that is read last", ["notAvailable", "loggedIn"], "splash home"],
  ["nobody", ["loggedOut", "notAvailable"], "splash login"],
  ["nobody, known last", ["notAvailable", "loggedOut"], "splash login"],
  ["nothing known of an import", ["loggedOut", "idle"], "splash"],
  [
    "a sign-in that works at the second try",
    ["loggedOut", "skipped", "loggingIn", "loggedOut", "loggingIn", "loggedIn"],
    "splash login home",
  ],
  ["a sign-out", ["loggedIn", "completed", "loggingOut", "loggedOut"], "splash home login"],
  ["a sign-out that fails", ["loggedIn", "completed", "loggingOut", "loggedIn"], "splash home"],
  [
    "an import",
    ["loggedOut", "available", "inProgress", "loggingIn", "loggedIn", "success", "completedFairlo"],
    "splash migration home",
  ],
  ["an import that is skipped", ["loggedOut", "available", "skipped"], "splash migration login"],
])("%s shows the right screens", (_, events, screens) => {
  expect(screensOf(events, COMPLETE)).toBe(screens);
});

// A null profile leads home, as there is nothing to examine. A weight of 1 kg counts as missing,
// like an absent one.
test.each<[string, Partial<UserProfile> | null, string]>([
  ["everything", COMPLETE, "home"],
  ["no profile", null, "home"],
  ["no gender", { ...COMPLETE, gender: undefined }, "oneLastStep"],
  ["no height", { ...COMPLETE, user_metrics: { weight_kg: 70 } }, "oneLastStep"],
  ["no birth date", { ...COMPLETE, birthdate: undefined }, "oneLastStep"],
  [
    "an impossible weight",
    { ...COMPLETE, user_metrics: { weight_kg: 1, height_metres: 1.7 } },
    "oneLastStep",
  ],
])("whoever signs in with %s comes to the right screen", (_, profile, screen) => {
  // The second `loggedIn` delivers the record again during the session, which must not change the
  // screen.
  const events = ["loggedOut", "notAvailable", "loggingIn", "loggedIn", "loggedIn"] as const;
  expect(screensOf([...events], profile)).toBe(`splash login ${screen}`);
});
