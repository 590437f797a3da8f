import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { ErrorHandler } from "../Queries/ErrorHandler";
import type { FSM } from "../Queries/FSM";
import type { Queryable } from "../Queries/Queryable";
import { StoreManagerKeys, StoreManagerSecureKeys } from "../Store/StoreManagerKeys";
import type { VERozazIzuDedira } from "./CustomerCare";
import { logFailure } from "./log";
import { readAuthToken, readProfile } from "./Requests/answers";
import { CLIENT_IDENTIFIER } from "./Requests/ServiceDirectory";
import { newSignInMachine, type SignInEntry } from "./signInMachine";
import type { AuthToken, LoginStatus, ServerMode, WebConnectorState } from "./WebConnectorState";
import type { WebEngineImpl } from "./WebEngine";
import {
  asWebFailure,
  type ChangeOutcome,
  isRefusedToken,
  isWebFailure,
  REQUEST_FAILED_FAILURE,
  REQUEST_FORBIDDEN_FAILURE,
  type WebFailure,
} from "./WebFailure";

export type ServerUrls = Record<Exclude<ServerMode, "custom">, string>;

type SessionParts = ComponentParts & {
  queryable: Queryable<WebConnectorState>;
  webengine: WebEngineImpl;
  veRozazIzuDedira: VERozazIzuDedira;
  defaultServerUrls: ServerUrls;
  defaultServerMode: ServerMode;
};

const REQUIRED = ["queryable", "webengine", "defaultServerUrls", "defaultServerMode"] as const;

export type Operation<T> = {
  /** Null for requests that need no sign-in. */
  token: AuthToken | null;
  request(): Promise<T>;
  /** Start of the line that is logged if the request fails. */
  log?: string;
  /** Sign the user out if the service refuses the token. */
  signsOut?: boolean;
  publish?(failure: WebFailure | null, result?: T): void;
};

/** If the user signs out meanwhile, that is a failure, whatever the service answers. */
type Outcome<T> = { result?: T; failure?: ChangeOutcome };

/** The sign-in, its published state, and the chosen server. */
export class WebSession extends BaseComponent {
  readonly engine: WebEngineImpl;
  readonly customerCare: VERozazIzuDedira;
  private readonly queryable: Queryable<WebConnectorState>;
  private readonly serverUrls: ServerUrls;
  private readonly defaultServerMode: ServerMode;
  private readonly machine: FSM<LoginStatus, SignInEntry>;
  private token: AuthToken | null = null;

  constructor({ app, identifier, ...parts }: SessionParts) {
    super({ app, identifier });
    for (const name of REQUIRED)
      if (!parts[name]) throw new Error(`WebConnectorImpl(): ${name} param cannot be null.`);
    this.queryable = parts.queryable;
    this.engine = parts.webengine;
    this.customerCare = parts.veRozazIzuDedira;
    this.serverUrls = parts.defaultServerUrls;
    this.defaultServerMode = parts.defaultServerMode;
    this.machine = newSignInMachine(parts.queryable);
    this.machine.moveTo("idle");
  }

  override start() {
    void this.loadStoredSignIn();
  }

  query() {
    return this.queryable.query();
  }

  getState() {
    return this.queryable.getState();
  }

  getToken() {
    return this.token;
  }

  getStatus() {
    return this.getState().loginState.status;
  }

  login(email: string, password: string) {
    void this.signIn(() => this.engine.login(email, password));
  }

  loginWithAuthToken(token: string, token_type: string) {
    void this.signIn(async () => readAuthToken({ token, token_type }));
  }

  logout() {
    void this.signOut(this.token);
  }

  getServerModes(): ServerMode[] {
    return [...(Object.keys(this.serverUrls) as ServerMode[]), "custom"];
  }

  useServerMode(mode: ServerMode) {
    void this.chooseAndStoreServer(mode);
  }

  setCustomServerURL(url: string) {
    return this.chooseAndStoreServer("custom", url);
  }

  getWebConfig() {
    return {
      serverConfig: this.getState().serverConfig,
      clientIdentifier: CLIENT_IDENTIFIER,
      configURL: this.engine.services().configURL(),
      userAgent: this.engine.userAgent,
    };
  }

  // For the operations of the connector

  publish(change: Partial<WebConnectorState>) {
    this.queryable.setState(change);
  }

  /** Throws an error with the operation's name if nobody is signed in. */
  requireToken(operation: string): AuthToken {
    if (!this.token) throw new Error(`WebConnectorImpl - ${operation}(): Token not set`);
    return this.token;
  }

  requireSignIn(operation: string): AuthToken {
    if (this.getStatus() !== "loggedIn")
      throw new Error(`WebConnectorImpl - ${operation}(): Not fully logged in.`);
    return this.requireToken(operation);
  }

  /** True after the sign-out. Answers that arrive then must not be stored. */
  isOver(token: AuthToken | null) {
    return token !== null && (token !== this.token || this.getStatus() !== "loggedIn");
  }

  /** Stores an answer, unless the user has signed out. */
  async keep(token: AuthToken, write: () => Promise<unknown>) {
    if (this.isOver(token)) throw REQUEST_FAILED_FAILURE;
    await write();
  }

  /** Runs a request and publishes its end in any case. The start must have been published. */
  async run<T>({ token, request, log, signsOut, publish }: Operation<T>): Promise<Outcome<T>> {
    let result: T;
    try {
      result = await request();
    } catch (error) {
      const isLate = this.isOver(token);
      if (isLate && isWebFailure(error)) return { failure: REQUEST_FORBIDDEN_FAILURE };
      if (log) logFailure(log, error);
      const failure = asWebFailure(error);
      if (signsOut && isRefusedToken(error)) await this.signOut(token, error);
      else if (!isLate) publish?.(failure);
      ErrorHandler.throwUnexpectedErrorOrReturn(error);
      return { failure };
    }
    if (this.isOver(token)) return { failure: REQUEST_FORBIDDEN_FAILURE };
    publish?.(null, result);
    return { result };
  }

  async signOut(token: AuthToken | null, failure?: WebFailure) {
    if (this.getStatus() === "loggingOut") return;
    if (!token) throw new Error("WebConnectorImpl - _doLogout(): Token not set");
    if (!this.machine.canMoveTo("loggingOut"))
      throw new Error(
        `WebConnectorImpl - _doLogout(): WebConnector cannot move to state: loggingOut from ${this.machine.currentStateId()}`,
      );
    this.machine.moveTo("loggingOut", { error: failure });
    const notifyObservers = await this.getApp().getStoreManager().cleanup({ deferNotyfingObservers: true });
    this.token = null;
    this.engine.logout(token).catch(() => {});
    this.machine.moveTo("loggedOut");
    await notifyObservers();
  }

  private async signIn(obtainToken: () => Promise<AuthToken>) {
    if (this.getStatus() === "loggingIn") return;
    if (!this.machine.canMoveTo("loggingIn"))
      throw new Error("WebConnectorImpl - _doLogin(): login() not allowed.");
    this.machine.moveTo("loggingIn");
    try {
      const authToken = await obtainToken();
      await this.getApp().getStoreManager().setSecureItem(StoreManagerSecureKeys.AuthToken, authToken);
      this.token = authToken;
    } catch (error) {
      this.machine.moveTo("loggedOut", { error: asWebFailure(error) });
      ErrorHandler.throwUnexpectedErrorOrReturn(error);
      return;
    }
    this.machine.moveTo("loggedIn", { authToken: this.token });
  }

  /** Assumes that the stored token is valid; the next request will tell. */
  private async loadStoredSignIn() {
    const stored = await this.readStoredSignIn();
    this.token = stored?.authToken ?? null;
    this.machine.moveTo(stored ? "loggedIn" : "loggedOut", stored);
  }

  private async readStoredSignIn(): Promise<SignInEntry | null> {
    const store = this.getApp().getStoreManager();
    try {
      if (await store.getItem(StoreManagerKeys.UnfinishedCleanup)) await store.cleanup();
      const authToken = await store.getSecureItem(StoreManagerSecureKeys.AuthToken);
      const loginId = await store.getItem(StoreManagerKeys.ProfileId);
      const profileInfo = await store.getItem(StoreManagerKeys.ProfileInfo);
      const mode = await store.getItem(StoreManagerKeys.ServerMode);
      const customUrl = mode === "custom" ? await store.getItem(StoreManagerKeys.ServerCustomUrl) : undefined;
      await this.chooseServer(mode ?? this.defaultServerMode, customUrl);
      if (!authToken || !loginId || !profileInfo) return null;
      return {
        authToken: readAuthToken(authToken),
        loginId: String(loginId),
        profileInfo: readProfile(profileInfo),
      };
    } catch (error) {
      logFailure("Error while loading stored token ", error);
      // The next user must not find this account's data or server.
      const notifyObservers = await store.cleanup({ deferNotyfingObservers: true });
      void notifyObservers();
      for (const key of [StoreManagerKeys.ServerMode, StoreManagerKeys.WebConfigExpiryDate])
        await store.removeItem(key).catch(() => {});
      await this.chooseServer(this.defaultServerMode);
      return null;
    }
  }

  private async chooseAndStoreServer(mode: ServerMode, customUrl?: string) {
    await this.chooseServer(mode, customUrl);
    const store = this.getApp().getStoreManager();
    await store.setItem(StoreManagerKeys.ServerMode, mode);
    if (customUrl) await store.setItem(StoreManagerKeys.ServerCustomUrl, customUrl);
    else await store.removeItem(StoreManagerKeys.ServerCustomUrl);
  }

  private async chooseServer(mode: ServerMode, customUrl?: string | null) {
    if (!["loggedOut", "idle"].includes(this.getStatus()))
      throw new Error("WebConnectorImpl - _useServer(): cannot switch server when not logged out");
    const url = this.addressOf(mode, customUrl);
    await this.engine.setServerUrl(url);
    this.customerCare.setServerMode(mode);
    this.publish({
      serverConfig: { mode, url },
      loginState: { status: this.getStatus(), error: null },
    });
  }

  private addressOf(mode: ServerMode, customUrl?: string | null): string {
    if (mode === "custom") {
      if (customUrl) return customUrl;
      throw new Error("WebConnectorImpl - _useServer(): custom server mode requires a custom URL");
    }
    const url = this.serverUrls[mode];
    if (!url) throw new Error(`WebConnectorImpl - _useServer(): server mode: ${mode} unsupported.`);
    return url;
  }
}
