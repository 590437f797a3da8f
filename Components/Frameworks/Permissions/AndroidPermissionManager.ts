/*
 * Answers, on Android, whether the app may use location, camera, storage, contacts, messages and
 * calls, and asks the user where it must. Checks read the system's present state. Requests with a
 * title and a text show an explanation first, whose first button leads to request(), where the
 * system's own question is put. A refusal for good is stored there, so that the next explanation
 * can offer the settings instead. Operations that run through attempt() turn a failure into false;
 * the others pass it on to the caller.
 */
import { type Permission, PermissionsAndroid } from "react-native";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { Log, taggedLog } from "../Native/Log";
import type { PermissionManager } from "./PermissionManager";
import { explainAndRequest, showPermissionAlert } from "./permissionAlert";
import { updatePermissionStatus } from "./permissionStatus";

const TAG = "AndroidPermissionManager";
const {
  ACCESS_COARSE_LOCATION,
  CAMERA,
  READ_CONTACTS,
  READ_PHONE_STATE,
  RECEIVE_SMS,
  WRITE_EXTERNAL_STORAGE,
} = PermissionsAndroid.PERMISSIONS;

/**
 * Either the plain check or the request, so that the same steps serve a silent look and a question
 * to the user.
 */
type Ask = (permission: Permission) => Promise<boolean>;

const { log } = taggedLog(TAG);

export class AndroidPermissionManagerImpl extends BaseComponent implements PermissionManager {
  constructor(parts: ComponentParts) {
    super(parts);
    // Strings, overlay and store all come from the app, so a manager without one fails here and
    // not at its first request.
    if (!parts.app) throw new Error(`${TAG}App parameter is required`);
  }

  checkLocationServicePermission() {
    return PermissionsAndroid.check(ACCESS_COARSE_LOCATION);
  }

  requestLocationServicePermission(title: string, text: string) {
    return this.explainAndRequest(ACCESS_COARSE_LOCATION, title, text);
  }

  /**
   * Asks only if the check says no, and without an explanation, since it goes straight to
   * request(). A failure in either step gives false.
   */
  checkAndRequestLocationServicePermission() {
    return this.attempt("requestLocationServicePermission", async () => {
      return (await this.checkLocationServicePermission()) || this.request(ACCESS_COARSE_LOCATION);
    });
  }

  async checkCoreLocationPermission() {
    return "Unavailable" as const;
  }

  checkCameraPermission() {
    return PermissionsAndroid.check(CAMERA);
  }

  requestCameraPermission(title: string, text: string) {
    return this.explainAndRequest(CAMERA, title, text);
  }

  /**
   * Pictures are reached through the storage permission here, so the gallery methods share its
   * answer and its stored refusal.
   */
  checkGalleryPermission() {
    return this.checkWriteExternalStoragePermission();
  }

  requestGalleryPermission(title: string, text: string) {
    return this.requestWriteExternalStoragePermission(title, text);
  }

  checkWriteExternalStoragePermission() {
    return PermissionsAndroid.check(WRITE_EXTERNAL_STORAGE);
  }

  requestWriteExternalStoragePermission(title: string, text: string) {
    return this.explainAndRequest(WRITE_EXTERNAL_STORAGE, title, text);
  }

  /**
   * No overlay appears if the check gives true. Otherwise the promise lasts until a button is
   * pressed, and a rejection by the alert ends as false in attempt().
   */
  checkAndRequestWriteExternalStoragePermission(title: string, text: string) {
    return this.attempt("requestStorageServicePermission", async () => {
      const isGranted = await this.checkWriteExternalStoragePermission();
      return isGranted || this.requestWriteExternalStoragePermission(title, text);
    });
  }

  checkPhoneNotificationPermission() {
    return this.askForMessagesAndCalls("checkPhoneNotificationPermission", PermissionsAndroid.check);
  }

  /**
   * One explanation for two permissions. It does not go through explainAndRequest(), which looks
   * up a single name, so the first button keeps its OK label and asks even after a refusal for
   * good.
   */
  requestPhoneNotificationPermission(title: string, text: string) {
    const { ok_button, cancel_button } = this.getApp().strings();
    return showPermissionAlert(this.getApp(), title, text, ok_button, cancel_button, () =>
      this.requestPhoneNotificationPermissionWithoutInfo(),
    );
  }

  requestPhoneNotificationPermissionWithoutInfo() {
    return this.askForMessagesAndCalls("requestPhoneNotificationPermission", (one) => this.request(one));
  }

  checkContactsPermission() {
    return this.askAndLog("checkContactsPermission", "contacts", READ_CONTACTS, PermissionsAndroid.check);
  }

  requestContactsPermission() {
    // The arrow keeps `this`, which request() needs to reach the store.
    return this.askAndLog("requestContactsPermission", "contacts", READ_CONTACTS, (one) => this.request(one));
  }

  /** After "never ask again" the app may go on: asking once more would change nothing. */
  private async request(permission: Permission) {
    const answer = await PermissionsAndroid.request(permission);
    if (answer !== PermissionsAndroid.RESULTS.NEVER_ASK_AGAIN) return answer === "granted";
    // Awaited, so that the refusal is stored before the caller gets its answer and can open the
    // next explanation.
    await updatePermissionStatus(this.getApp().getStoreManager(), permission);
    return true;
  }

  /**
   * The permission's name is also the key under which request() stores a refusal for good. With
   * another name here the settings button would not appear.
   */
  private explainAndRequest(permission: Permission, title: string, text: string) {
    return explainAndRequest(this.getApp(), permission, title, text, () => this.request(permission));
  }

  private async attempt(operation: string, work: () => Promise<boolean>) {
    try {
      // The await keeps a rejection inside the try. A bare return would let it pass the catch and
      // reach the caller.
      return await work();
    } catch (error) {
      log(`${operation} failed with error ${Log.inspect(error)}`);
      return false;
    }
  }

  private askAndLog(operation: string, subject: string, permission: Permission, ask: Ask) {
    return this.attempt(operation, async () => {
      const isGranted = await ask(permission);
      log(`${operation} is ${subject} granted ${isGranted}`);
      return isGranted;
    });
  }

  /** One of the two is enough to show notifications on the watch. */
  private async askForMessagesAndCalls(operation: string, ask: Ask) {
    // The second question waits for the end of the first and is put whatever the first answer was.
    // Messages denied and calls granted give false || true, so true.
    const messages = await this.askAndLog(operation, "sms", RECEIVE_SMS, ask);
    const calls = await this.askAndLog(operation, "phone", READ_PHONE_STATE, ask);
    return messages || calls;
  }
}
