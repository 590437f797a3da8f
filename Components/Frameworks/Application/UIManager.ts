/*
 * Combines the user record and the import status into one screen. Each observer remembers the last
 * status it saw, because the choice depends on the step from one status to the next and on what
 * the other side reported before. Whichever of the two becomes known last picks the first screen
 * after the splash, so they may arrive in either order.
 */
import type { MigrationStatus } from "../Migration/MigrationState";
import { Log } from "../Native/Log";
import { newQueryable } from "../Queries/Queryable";
import type { UserProfile } from "../Records/UserProfile";
import { findMissingDetails } from "../User/missingDetails";
import type { UserRecord } from "../User/UserRecord";
import type { LoginStatus } from "../Web/WebConnectorState";
import { BaseComponent, type ComponentParts } from "./BaseComponent";

export type UIState = "splash" | "login" | "migration" | "oneLastStep" | "home";
export type UIManagerState = { state: UIState };

/**
 * `success` is not among these, so the import's screen stays until a completed status follows.
 */
const FINISHED: ReadonlySet<MigrationStatus> = new Set([
  "idle",
  "notAvailable",
  "skipped",
  "completed",
  "completedFairlo",
]);

/** Until a first status arrives the import counts as shown, so that sign-in waits for it. */
const isShown = (status: MigrationStatus | null) => status === null || !FINISHED.has(status);

/** Decides which of the five top-level screens shows. */
export class UIManager extends BaseComponent {
  private readonly state = newQueryable<UIManagerState>({ state: "splash" }, "UI_MANAGER");
  private lastLoginStatus: LoginStatus | null = null;
  private lastMigrationStatus: MigrationStatus | null = null;

  override start() {
    const app = this.getApp();
    app
      .getUserManager()
      .query()
      .observe({ changed: (record) => this.onUserRecord(record) });
    app
      .getMigrationManager()
      .query()
      .observe({ changed: ({ status }) => this.onMigrationStatus(status) });
  }

  query() {
    return this.state.query();
  }

  queryable() {
    return this.state;
  }

  private show(state: UIState) {
    this.state.setState({ state });
  }

  private onMigrationStatus(status: MigrationStatus) {
    // Not remembered either: the last status stays null, and sign-in goes on waiting.
    if (status === "idle") return;
    if (isShown(status)) this.show("migration");
    else if (this.lastLoginStatus === "loggedIn") this.show("home");
    else if (this.lastLoginStatus === "loggedOut") this.show("login");
    this.lastMigrationStatus = status;
  }

  private onUserRecord({ loginState: { status }, profileInfo }: UserRecord) {
    const last = this.lastLoginStatus;
    this.lastLoginStatus = status;
    const isImportFinished = !isShown(this.lastMigrationStatus);
    // `loggedIn` after `loggingOut` is a sign-out that failed, and `loggedIn` after itself a mere
    // update of the record. Both keep the current screen.
    if (status === "loggedIn" && last !== "loggedIn" && last !== "loggingOut" && isImportFinished)
      this.onLogin(profileInfo.content);
    // `loggedOut` after `loggingIn` is a failed try and changes nothing.
    if (status === "loggedOut" && (last === "loggingOut" || (last === "idle" && isImportFinished)))
      this.show("login");
  }

  private onLogin(profile: UserProfile | null) {
    // A null profile cannot be judged and counts as complete.
    const isIncomplete = profile !== null && findMissingDetails(profile).size > 0;
    if (isIncomplete && Log.D) Log.d("UIManagerImpl", "ON LOGIN:");
    this.show(isIncomplete ? "oneLastStep" : "home");
  }
}

export const newUIManager = ({ app }: Pick<ComponentParts, "app">) =>
  new UIManager({ app, identifier: "uimanager" });
