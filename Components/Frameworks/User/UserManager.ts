import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { raiseApart } from "../Queries/ErrorHandler";
import type { FSM } from "../Queries/FSM";
import { newQueryable, type Queryable } from "../Queries/Queryable";
import type { ProfilePatch } from "../Records/UserProfile";
import type { WebConnectorImpl } from "../Web/WebConnector";
import type { WebConnectorState } from "../Web/WebConnectorState";
import type { ChangeEmailRequest, ChangePasswordRequest } from "../Web/WebEngine";
import { asWebFailure, type ChangeOutcome } from "../Web/WebFailure";
import { type LoginStep, newLoginMachine } from "./loginMachine";
import { ProfileWriteBacks } from "./ProfileWriteBacks";
import { NOBODY, type UserRecord } from "./UserRecord";

/** Callers leave out the address, because this component knows it. */
type WithoutLink<Request> = Omit<Request, "link"> & { link?: string };

/** Knows who is signed in, and tells the rest of the app. Requests are sent by the web connector. */
export class UserManagerImpl extends BaseComponent {
  private readonly queryable: Queryable<UserRecord>;
  private readonly connector: WebConnectorImpl;
  private readonly machine: FSM<LoginStep, WebConnectorState>;
  private waitingSignIn: (() => void) | null = null;

  constructor({ queryable, ...component }: ComponentParts & { queryable: Queryable<UserRecord> }) {
    super(component);
    if (!queryable) throw new Error("UserManagerImpl(): queryable param cannot be null.");
    this.queryable = queryable;
    this.connector = this.getApp().getWebConnector();
    this.machine = newLoginMachine(this.connector, queryable, new ProfileWriteBacks(this.getApp()));
    this.machine.moveTo("idle");
  }

  override start() {
    this.connector.query().observe({ changed: (state) => this.onWebStateChanged(state) });
  }

  query() {
    return this.queryable.query();
  }

  login(email: string, password: string) {
    this.signIn(() => this.connector.login(email, password));
  }

  loginWithAuthToken(token: string, tokenType: string) {
    this.signIn(() => this.connector.loginWithAuthToken(token, tokenType));
  }

  logout() {
    if (!this.machine.canMoveTo("loggingOut")) return;
    this.machine.moveTo("loggingOut");
    this.connector.logout();
  }

  deleteAccount(password: string) {
    if (this.isLoggedIn()) void this.connector.deleteAccount(password);
  }

  changeEmail(change: WithoutLink<ChangeEmailRequest>) {
    const link = this.profileLinks()?.changeEmail;
    if (link) this.connector.changeEmail({ ...change, link });
  }

  changePassword(change: WithoutLink<ChangePasswordRequest>) {
    const link = this.profileLinks()?.changePassword;
    if (link) this.connector.changePassword({ ...change, link });
  }

  /** The service turns the new weight into a weighing. Only a sync that begins afterwards is sure to bring it. */
  async logWeight(kilograms: number) {
    const isSentAtOnce = this.connector.getState().profileInfo.updateState.status === "idle";
    const sent = this.updateSelf({ user_metrics: { weight_kg: kilograms } });
    if (isSentAtOnce) this.connector.sync({});
    const failure = await sent;
    if (!failure) this.connector.sync({ forceSync: true });
    return failure;
  }

  self() {
    void this.connector.self();
  }

  /** Always completes, with the outcome of this very change. */
  updateSelf(patch: ProfilePatch): Promise<ChangeOutcome> {
    return this.connector.updateSelfAsync(patch).catch((error: unknown) => {
      raiseApart(error);
      return asWebFailure(error);
    });
  }

  /** Completes with the failure if a change of the profile is lost that is still under way. */
  finishChanges(): Promise<ChangeOutcome> {
    return this.connector.finishChanges();
  }

  /** Ends the sign-in after them. */
  async logoutAfterChanges(): Promise<ChangeOutcome> {
    const failure = await this.finishChanges();
    this.logout();
    return failure;
  }

  /** The profile as it will be when all changes under way are stored. Base the next change on it. */
  getWantedProfile() {
    return this.connector.getWantedProfile();
  }

  private isLoggedIn() {
    return this.machine.currentStateId() === "loggedIn";
  }

  private profileLinks() {
    return this.isLoggedIn() ? this.queryable.getState().profileInfo.content?.links : undefined;
  }

  private signIn(begin: () => void) {
    if (!this.machine.canMoveTo("loggingIn")) return;
    const isStoreBeingEmptied = this.connector.getStatus() === "loggingOut";
    if (isStoreBeingEmptied) {
      this.waitingSignIn = begin;
      return;
    }
    this.machine.moveTo("loggingIn");
    begin();
  }

  private onWebStateChanged(state: WebConnectorState) {
    this.machine.moveByInput(state);
    const begin = this.waitingSignIn;
    if (!begin || state.loginState.status !== "loggedOut") return;
    this.waitingSignIn = null;
    this.signIn(begin);
  }
}

export function newUserManager({ app }: Pick<ComponentParts, "app">) {
  const signedOut: UserRecord = { ...NOBODY, loginState: { status: "idle", error: null } };
  const queryable = newQueryable(signedOut, "usermanager", ["authToken"]);
  return new UserManagerImpl({ app, identifier: "usermanager", queryable });
}
