/*
 * Plays the phone's permission system: it asks the user, remembers the answers and offers them in
 * the shape of React Native's `PermissionsAndroid`. Answers are stored under short names such as
 * "CAMERA" in one object, which is read from `keptFacts` at the start and written back whole after
 * each change. A value other than "ask" in `phone.state.permissions` takes precedence over them
 * for checks and requests alike.
 */
import type { Permission, Rationale } from "react-native";
import { type PermissionAnswer, phone } from "./controls";
import { keptFacts } from "./keptFacts";

/** Explains in the phone's dialogs what each permission is for. */
export const reasons = {
  ACCESS_COARSE_LOCATION: "see where this phone is",
  ACCESS_FINE_LOCATION: "see exactly where this phone is",
  CAMERA: "take pictures",
  HEALTH_STORE: "read your steps and workouts",
  PHOTO_LIBRARY: "use your pictures",
  READ_CONTACTS: "read your contacts",
  READ_EXTERNAL_STORAGE: "read your files",
  READ_PHONE_STATE: "see your calls",
  RECEIVE_SMS: "see your messages",
  WRITE_EXTERNAL_STORAGE: "use your pictures and files",
};

export type PermissionName = keyof typeof reasons;

const PREFIX = "android.permission.";
const answers: Record<string, PermissionAnswer> = keptFacts.read("permissions", {});

/**
 * Stores an answer even while a fixed setting hides it, and returns it so that `requestPermission`
 * can pass it on.
 */
export function setPermission(name: string, answer: PermissionAnswer) {
  answers[name] = answer;
  keptFacts.write("permissions", answers);
  return answer;
}

/** iOS asks only once. After a first refusal, Android also offers "never ask again". */
async function showQuestion(name: string): Promise<PermissionAnswer> {
  const { Alert } = await import("react-native");
  // Here a plain "Deny" is stored as "never_ask_again", which `requestPermission` then returns
  // without another dialog.
  const isFinal = phone.state.platform === "ios";
  return new Promise((resolve) => {
    const never = { text: "Don't ask again", onPress: () => resolve("never_ask_again" as const) };
    Alert.alert(`Allow Kinetra to ${reasons[name as PermissionName]}?`, "", [
      { text: "Deny", style: "cancel", onPress: () => resolve(isFinal ? "never_ask_again" : "denied") },
      ...(answers[name] === "denied" ? [never] : []),
      { text: "Allow", onPress: () => resolve("granted") },
    ]);
  });
}

/** Undefined if the user has not been asked yet. */
export const permissionStatus = (name: string): PermissionAnswer | undefined =>
  phone.state.permissions === "ask" ? answers[name] : phone.state.permissions;

/**
 * A refusal of either kind and a question not yet asked all count as not granted.
 */
export const isGranted = (name: string) => permissionStatus(name) === "granted";

export async function requestPermission(name: string): Promise<PermissionAnswer> {
  const { permissions } = phone.state;
  // Returned without being stored, so that the user's own answers apply again once the setting is
  // back to "ask".
  if (permissions !== "ask") return permissions;
  const known = answers[name];
  // Only a missing answer or "denied" leads to a dialog. On Android, "Deny" stores "denied", the
  // next request asks again with a third button, and "Don't ask again" stores the answer that ends
  // the asking.
  if (known === "granted" || known === "never_ask_again") return known;
  return setPermission(name, await showQuestion(name));
}

/**
 * Cuts by length without looking at the prefix, so callers must pass the full name:
 * "android.permission.CAMERA" gives "CAMERA", but "CAMERA" alone would give an empty string.
 */
const shortName = (permission: Permission) => permission.slice(PREFIX.length);

export const PermissionsAndroid = {
  PERMISSIONS: Object.fromEntries(Object.keys(reasons).map((name) => [name, PREFIX + name])),
  RESULTS: { GRANTED: "granted", DENIED: "denied", NEVER_ASK_AGAIN: "never_ask_again" },

  check: async (permission: Permission) => isGranted(shortName(permission)),
  request: (permission: Permission, _reason?: Rationale) => requestPermission(shortName(permission)),

  async requestMultiple(permissions: Permission[]) {
    const given: Partial<Record<Permission, PermissionAnswer>> = {};
    // One after the other, because each request may open a dialog and all of them would otherwise
    // open together.
    for (const permission of permissions) given[permission] = await requestPermission(shortName(permission));
    return given;
  },
};
