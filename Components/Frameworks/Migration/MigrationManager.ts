/*
 * Runs the import as a chain of requests to the native module, whose answers arrive as events. A
 * start request brings the data, `takeOver` checks permissions and imports the watch, a completion
 * request follows, and `finish` stores the outcome and signs the user in. The sign-in result comes
 * back through the observed user record. Steps that wait for an answer share one timer, and `run`
 * cancels it when the next step begins. `state` is what the screens observe; once it holds an
 * outcome, late events are dropped.
 */
import { reachability } from "#phone/reachability";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { ANSWER_TIME, Countdown } from "../Devices/Countdown";
import { Log, taggedLog } from "../Native/Log";
import { MigrationModule } from "../Native/MigrationModule";
import { newQueryable } from "../Queries/Queryable";
import { withinTime } from "../Queries/withinTime";
import type { UserProfile } from "../Records/UserProfile";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import type { UserRecord } from "../User/UserRecord";
import type { LoginStatus } from "../Web/WebConnectorState";
import { earlierApp } from "./earlierApp";
import { findMigrationStatus } from "./findMigrationStatus";
import {
  MIGRATION_OUTCOMES,
  type MigrationData,
  type MigrationError,
  type MigrationOutcome,
  type MigrationState,
} from "./MigrationState";
import { findMissingPermission, WATCH_PERMISSIONS, type WatchPermission } from "./watchPermissions";

const TAG = "MIGRATION_MANAGER";

const { log } = taggedLog(TAG);

/** Brings account and watch over from the earlier companion app, once. */
export class MigrationManager extends BaseComponent {
  /**
   * Updates may be partial: setting only a status leaves the previous `error` in place.
   */
  private readonly state = newQueryable<MigrationState>({ status: "idle", error: null }, TAG);
  private readonly answerTimer = new Countdown();
  /**
   * Kept after the data arrives, because a permission granted later and the final sign-in both
   * need it.
   */
  private data: MigrationData | null = null;
  /**
   * Set by `takeOver`; it decides whether the outcome can be "completedFairlo".
   */
  private hasGolfWatch = false;
  /**
   * True from the sign-in with the imported token until "loggedIn" or "loggedOut" follows. Records
   * outside that span say nothing about the import.
   */
  private isSigningIn = false;
  /**
   * Null until the first user record arrives.
   */
  private lastLoginStatus: LoginStatus | null = null;

  override start() {
    MigrationModule.initialise<MigrationData>({
      startMigrationCb: {
        onDataReceived: this.unlessOver((data) => this.run(() => this.takeOver(data))),
        onFailed: this.unlessOver((error) => this.onStartFailed(error)),
      },
      completeMigrationCb: {
        onCompleted: this.unlessOver(() => this.run(() => this.finish())),
        onFailed: this.unlessOver((error) => this.onCompletionFailed(error)),
      },
      skipMigrationCb: {
        onSkipped: this.unlessOver(() => this.run(() => this.finishSkipping())),
        onFailed: this.unlessOver((error) => this.onSkippingFailed(error)),
      },
    });
    this.getApp()
      .getUserManager()
      .query()
      .observe({ changed: (record) => this.onUserRecord(record) });
  }

  query() {
    return this.state.query();
  }

  startMigration() {
    this.track("Trigger", "autoMigration");
    void this.run(() => this.startImport());
  }

  skipMigration() {
    this.track("Started", "manualMigrationTrigger");
    void this.ask(MigrationModule.skipMigration, (error) => this.onSkippingFailed(error));
  }

  /** Imports the account only. */
  resumeMigrationWithoutPermissions() {
    log("Completing Migration without permissions.");
    this.completeImport();
  }

  askForLocationPermissions(resume: boolean) {
    void this.run(() => this.askForPermission(WATCH_PERMISSIONS.location, resume));
  }

  askForPhonePermissions(resume: boolean) {
    void this.run(() => this.askForPermission(WATCH_PERMISSIONS.phone, resume));
  }

  askForContactsPermissions(resume: boolean) {
    void this.run(() => this.askForPermission(WATCH_PERMISSIONS.contacts, resume));
  }

  refreshMigrationStatus() {
    log("Refresh Migration Status");
    void this.computeStatus();
  }

  async startMigratedApp() {
    const { status, error } = this.state.getState();
    // "loginError" passes because the outcome is stored before the sign-in is tried. A second call
    // finds an outcome here and stops.
    if (status !== "success" && !(status === "failed" && error === "loginError")) {
      log("Trying to start migrated app but migration did not succeded.");
      return;
    }
    this.state.setState({ status: await this.outcome() });
    log("Starting migrated app.");
  }

  /** Ignores late answers of the earlier app once the import is over. */
  private unlessOver<Answer extends unknown[]>(go: (...answer: Answer) => unknown) {
    return (...answer: Answer) => {
      // Read when the answer arrives, not when the callback is registered.
      const { status } = this.state.getState();
      if (!MIGRATION_OUTCOMES.some((outcome) => outcome === status)) void go(...answer);
    };
  }

  private onUserRecord({ loginState: { status }, profileInfo }: UserRecord) {
    // Compares with the previous status, so it has to come before the next line. With null,
    // "idle", "loggedIn" in turn, only the third record makes it true.
    const isStoredSignInRead = status !== "idle" && this.lastLoginStatus === "idle";
    this.lastLoginStatus = status;
    // The status is computed only now because the offer depends on whether someone is signed in.
    // If the state has left "idle" already, it is not overwritten.
    if (isStoredSignInRead && this.state.getState().status === "idle") void this.computeStatus();
    // Statuses between start and end of a sign-in are passed over; `isSigningIn` stays true for
    // the record that settles it.
    if (!this.isSigningIn || (status !== "loggedIn" && status !== "loggedOut")) return;
    this.isSigningIn = false;
    if (status === "loggedOut") {
      log("Logging in with imported user failed.");
      this.state.setState({ status: "failed", error: "loginError" });
      return;
    }
    log("Logging in with imported user succeded.");
    this.state.setState({ status: "success" });
    this.markAccount(profileInfo.content);
  }

  private markAccount(profile: UserProfile | null) {
    // Only an explicit false is changed: a missing profile, a missing flag and true all leave the
    // account alone.
    if (profile?.display_flags?.mobile_app_migrated_to_corvane !== false) return;
    log("Updating mobile_app_migrated_to_corvane flag");
    this.getApp()
      .getUserManager()
      .updateSelf({ display_flags: { mobile_app_migrated_to_corvane: true } });
  }

  private async computeStatus() {
    this.state.setState(await findMigrationStatus(this.getApp(), this.lastLoginStatus === "loggedIn"));
  }

  private async startImport() {
    const obstacle = await this.findObstacle();
    if (obstacle) {
      log(`Cannot migrate with error: ${obstacle}`);
      this.state.setState({ status: "cannotMigrate", error: obstacle });
      return;
    }
    // Not awaited: this step ends once the request is under way, and the data comes through
    // `onDataReceived`.
    void this.ask(MigrationModule.startMigration, (error) => this.onStartFailed(error));
  }

  private async findObstacle(): Promise<MigrationError | null> {
    // The network comes first, so without it the earlier app is not even asked.
    if (!(await reachability.isConnected())) return "noConnection";
    return (await earlierApp.canHandOver()) ? null : "migrationNotSupported";
  }

  private async takeOver(data: MigrationData) {
    this.state.setState({ status: "inProgress" });
    // Keeps the token out of the log, yet still shows whether user data came at all.
    const shown = { ...data, userData: data.userData && "[FILTERED]" };
    log(`Received migration data: ${Log.inspect(shown, true)}`);
    // Stored before the permission check, since a refusal ends this run and `askForPermission`
    // resumes from this field.
    this.data = data;
    // A watch without a user id is left out, and the import goes on with the account alone.
    const watch = data.userData?.userId ? data.deviceData : undefined;
    this.hasGolfWatch = watch?.deviceType === "fairlo";
    if (!watch) log("No device to import.");
    else if (!(await this.takeOverWatch(watch.deviceType, data))) return;
    this.completeImport();
  }

  /** False if the import cannot continue. */
  private async takeOverWatch(deviceType: string, data: MigrationData) {
    const staysBehind = await this.staysBehind();
    // A watch that stays behind is not imported, so its permissions do not matter.
    const missing = staysBehind ? null : await findMissingPermission(this.getApp(), deviceType);
    if (missing) {
      log(`${missing.name} needed.`);
      this.state.setState({ status: "cannotMigrate", error: missing.error });
      return false;
    }
    log(this.hasGolfWatch ? "Importing Fairlo" : "Importing non fairlo");
    // Staying behind counts as done: true lets `takeOver` go on to the completion without an
    // import.
    return staysBehind || this.importDevice(deviceType, data);
  }

  private async staysBehind() {
    return this.hasGolfWatch && !(await earlierApp.canHandOverGolfWatch());
  }

  private async importDevice(deviceType: string, data: MigrationData) {
    log("Importing Device");
    const connectors = this.getApp().getConnectors();
    const connector = connectors.find((one) => one.supportedType().description === deviceType);
    try {
      // Without a matching connector the result is still true, and the import goes on without the
      // watch. The time limit turns an import that never settles into an error.
      if (connector) await withinTime(ANSWER_TIME, connector.importDevice(data));
      return true;
    } catch (error) {
      log(`Importing device failed with error: ${Log.inspect(error)}`);
      this.state.setState({ status: "failed", error: "importDeviceError" });
      return false;
    }
  }

  private completeImport() {
    log("Completing Migration");
    void this.ask(MigrationModule.completeMigration, (error) => this.onCompletionFailed(error));
  }

  private async askForPermission({ name, label, error, request }: WatchPermission, resume: boolean) {
    log(`Asking for ${name}`);
    if (!(await request(this.getApp().getPermissionManager()))) {
      log(`${name} not granted`);
      this.state.setState({ status: "cannotMigrate", error });
      this.track("PermissionDenied", label);
      return;
    }
    // Starts over with the stored data, so the next missing permission is found in turn: with
    // location granted and contacts missing, the state becomes "cannotMigrate" for contacts. With
    // `resume` false the permission is asked for and nothing else happens.
    if (resume && this.data) await this.takeOver(this.data);
  }

  private async outcome(): Promise<MigrationOutcome> {
    return (await this.staysBehind()) ? "completedFairlo" : "completed";
  }

  private async finish() {
    this.state.setState({ status: "inProgress" });
    log("Migration Completed.");
    const outcome = await this.outcome();
    // Stored before the sign-in, so that a restart in between, or a refused token, does not bring
    // the offer back.
    await this.storeOutcome(outcome);
    this.track("Completed", outcome === "completed" ? "autoMigration" : "autoMigrationFairlo");
    this.signIn();
  }

  private signIn() {
    const userData = this.data?.userData;
    // Any other status, also null, counts as not free, and the imported user is left aside.
    const isFree = this.lastLoginStatus === "loggedOut" || this.lastLoginStatus === "idle";
    if (!userData || !isFree) {
      log(userData ? "No user imported as we already have one" : "No user imported");
      this.state.setState({ status: "success" });
      return;
    }
    log("Logging in with imported user.");
    // Set before the call, so that a record arriving during it is already counted as its result.
    this.isSigningIn = true;
    this.getApp().getUserManager().loginWithAuthToken(userData.authToken, userData.authTokenType);
  }

  private async finishSkipping() {
    this.state.setState({ status: "inProgress" });
    this.track("Completed", "manualMigrationTrigger");
    log("Migration Skipped.");
    // Stored before it is shown: whoever sees "skipped" can rely on it after a restart.
    await this.storeOutcome("skipped");
    this.state.setState({ status: "skipped" });
  }

  private onStartFailed(error: string) {
    // Needed here because this path does not go through `run`, which cancels the timer for the
    // other two failures.
    this.answerTimer.cancel();
    log(`Migration Failed with error: ${error}`);
    this.state.setState({ status: "failed", error: "migrationFailed" });
  }

  /** This app finishes the import even if the earlier one reports an error. */
  private onCompletionFailed(error: string) {
    log(`Migration Completion Failed with error: ${error}`);
    void this.run(() => this.finish());
  }

  /**
   * The user's wish holds even if the earlier app cannot note it: this app records the skip all
   * the same.
   */
  private onSkippingFailed(error: string) {
    log(`Migration Skipping Failed with error: ${error}`);
    void this.run(() => this.finishSkipping());
  }

  /** The answer is an event. If none comes in time, the step has failed. */
  private async ask(request: () => unknown, onFailed: (error: string) => void) {
    this.state.setState({ status: "inProgress" });
    // Started before the request, so that a quick answer finds a timer to cancel.
    this.answerTimer.start(ANSWER_TIME, () => onFailed("No answer"));
    try {
      // A request that resolves has only been made: the timer runs on until the event comes. One
      // that rejects fails the step at once.
      await request();
    } catch (error) {
      onFailed(Log.inspect(error));
    }
  }

  /** Shows an unexpected error as a failed import: otherwise the screen would wait forever. */
  private async run(step: () => Promise<void>) {
    // A step begins because an answer came or the user acted, so the old wait is over. A step that
    // asks again starts a new one.
    this.answerTimer.cancel();
    try {
      await step();
    } catch (error) {
      this.state.setState({ status: "failed", error: "migrationFailed" });
      // Thrown on after the state is set, so that the error is not swallowed.
      throw error;
    }
  }

  private storeOutcome(outcome: MigrationOutcome) {
    return this.getApp().getStoreManager().setItem(StoreManagerKeys.MigrationStatus, outcome);
  }

  private track(action: string, label: string) {
    this.getApp().getAnalytics().trackEventDetails("Migration", action, { label, value: 0 });
  }
}

export const newMigrationManager = ({ app }: Pick<ComponentParts, "app">) =>
  new MigrationManager({ app, identifier: "migrationmanager" });
