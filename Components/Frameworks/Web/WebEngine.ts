import { type FileResponse, type fetch, fileClient } from "#phone/http";
import type { AppImpl } from "../Application/AppImpl";
import { Log } from "../Native/Log";
import type { GoalEditRecord } from "../Records/GoalRecord";
import type { WorkoutDifficulty } from "../Records/WorkoutCatalogue";
import {
  readActivityIndex,
  readAuthToken,
  readDetails,
  readGoals,
  readLocations,
  readProfile,
  readTrails,
  readWorkout,
} from "./Requests/answers";
import {
  authorisationOf,
  authorised,
  type Method,
  type RequestOptions,
  unauthorised,
} from "./Requests/requestOptions";
import { ServiceDirectory, type ServiceName } from "./Requests/ServiceDirectory";
import { signedAddress } from "./Requests/signedAddress";
import { readActivityFeed, readNotifications, readUser, readUsers } from "./Requests/socialAnswers";
import { formatURLWithQuery, isWebAddress } from "./Requests/webAddress";
import { type Handling, newWebRequest, WEB_ENGINE, type WebRequest } from "./Requests/webRequest";
import { readWorkoutCatalogue, readWorkoutDetails } from "./Requests/workoutAnswers";
import type { AuthToken } from "./WebConnectorState";
import {
  isForbidden,
  REQUEST_FAILED_FAILURE,
  REQUEST_FORBIDDEN_FAILURE,
  UNEXPECTED_FAILURE,
} from "./WebFailure";

export type Point = { longitude: number; latitude: number };
export type FeedbackFile = { fileName: string; filePath: string };
/** `link` is taken from the profile. */
export type ChangeEmailRequest = { new_email: string; password: string; link: string };
export type ChangePasswordRequest = { old_password: string; new_password: string; link: string };
/** What creates an account, as its form has put it together. */
export type NewAccount = { password: string; user: object };

type Parts = {
  app: AppImpl;
  fetch: typeof fetch;
  userAgent: string;
  deferFunc<T>(work: () => Promise<T>): Promise<T>;
};

const nothing = { read: () => undefined };

async function transferred(transfer: Promise<FileResponse>): Promise<FileResponse> {
  const response = await transfer.catch(() => null);
  const status = response?.status ?? 0;
  if (response && status >= 200 && status < 300) return response;
  throw status === 401 || status === 403 ? REQUEST_FORBIDDEN_FAILURE : REQUEST_FAILED_FAILURE;
}

/** The fitness web service: one operation for each of its requests. */
export class WebEngineImpl {
  readonly userAgent: string;
  readonly webRequest: WebRequest;
  private readonly app: AppImpl;
  private readonly deferFunc: Parts["deferFunc"];
  private directory: ServiceDirectory | null = null;

  constructor({ app, fetch, userAgent, deferFunc }: Parts) {
    if (typeof fetch !== "function")
      throw new Error("WebEngineImpl(): fetch param is null or not a function.");
    if (typeof deferFunc !== "function")
      throw new Error("WebEngineImpl(): deferFunc param is null or not a function.");
    if (!userAgent) throw new Error("WebEngineImpl(): userAgent param is required.");
    if (!app) throw new Error("WebEngineImpl(): app param is required.");
    this.app = app;
    this.userAgent = userAgent;
    this.deferFunc = deferFunc;
    this.webRequest = newWebRequest({ fetch, userAgent, deferFunc });
  }

  /** Starts with the server of the last run, whose stored configuration may still be valid. */
  async setServerUrl(address: string) {
    if (!isWebAddress(address))
      throw new Error("WebEngineImpl() - setServerUrl(): server url is not a valid URI.");
    if (Log.D) Log.d(WEB_ENGINE, `Using server: ${address}`);
    const left = this.directory;
    this.directory = new ServiceDirectory(address, this.webRequest, this.app.getStoreManager(), !left);
    await left?.leave();
  }

  services(): ServiceDirectory {
    if (!this.directory) throw new Error("WebEngineImpl - getServerUrl(): server url not set");
    return this.directory;
  }

  // Account

  login = (email: string, password: string) =>
    this.request("login", unauthorised("POST", { email, password, token_request: "true" }), {
      read: readAuthToken,
    });

  logout = (token: AuthToken) => this.request("logout", authorised("POST", token), nothing);

  async createAccount(account: NewAccount) {
    const signed_url = signedAddress(await this.addressOf("createAccount"));
    await this.request("createAccount", unauthorised("POST", { ...account, signed_url }), nothing);
  }

  deleteAccount(token: AuthToken, password: string) {
    const options = authorised("DELETE", token);
    return this.request("self", { ...options, headers: { ...options.headers, password } }, nothing);
  }

  resetPassword = (email: string) => this.request("resetPassword", unauthorised("POST", { email }), nothing);

  changeEmail = (token: AuthToken, request: ChangeEmailRequest) =>
    this.follow(request.link, authorised("POST", token, request), nothing);

  changePassword = (token: AuthToken, request: ChangePasswordRequest) =>
    this.follow(request.link, authorised("POST", token, request), nothing);

  self = (token: AuthToken) => this.request("self", authorised("GET", token), { read: readProfile });

  updateSelf = (token: AuthToken, patch: object) =>
    this.request("self", authorised("POST", token, patch), nothing);

  // Activities and goals

  activities = (token: AuthToken) =>
    this.request("activities", authorised("GET", token), {
      query: { tracking: true },
      defer: true,
      read: readActivityIndex,
    });

  async activityDetails(token: AuthToken, link: string) {
    const address = await this.resolve(formatURLWithQuery(link, { track: true }), "activities");
    return this.webRequest(address, authorised("GET", token), {
      defer: true,
      read: (answer) => readDetails(answer, link),
    });
  }

  async activityWorkout(token: AuthToken, link: string) {
    const address = await this.resolve(link, "workouts");
    return this.webRequest(address, authorised("GET", token), {
      defer: true,
      read: (answer) => readWorkout(answer, link),
    });
  }

  renameActivity = (token: AuthToken, link: string, name: string) => this.editActivity(token, link, { name });

  changeActivityType = (token: AuthToken, link: string, activity_type: number) =>
    this.editActivity(token, link, { activity_type });

  changeNumberOfShots = (token: AuthToken, link: string, id: number, strokes: number, putts: number) =>
    this.editActivity(token, link, { hole: [{ id, strokes, putts }] });

  async deleteActivity(token: AuthToken, link: string) {
    await this.webRequest(await this.resolve(link, "activities"), authorised("DELETE", token), nothing);
  }

  activityThumbnail = (token: AuthToken, link: string) =>
    this.deferFunc(async () => {
      const address = await this.resolve(link, "activities");
      if (Log.D) Log.d(WEB_ENGINE, `Requesting activity thumbnail at ${address}`);
      const headers = { "User-Agent": this.userAgent, Authorization: authorisationOf(token) };
      return transferred(fileClient.download(address, headers));
    });

  goals = (token: AuthToken) =>
    this.request("goals", authorised("GET", token), { query: { includeWebGoals: true }, read: readGoals });

  putGoals = (token: AuthToken, goals: GoalEditRecord[]) =>
    this.request("goals", authorised("PUT", token, { goals }), nothing);

  // Planning

  trails = (token: AuthToken) => this.request("trails", authorised("GET", token), { read: readTrails });

  syncTrail = (token: AuthToken, activityId: number, selected: boolean) =>
    this.request("trails", authorised("PUT", token, { activityId, order: 0, selected }), {
      read: readTrails,
    });

  workoutPrograms = (token: AuthToken) =>
    this.request("workouts", authorised("GET", token), { read: readWorkoutCatalogue });

  workout = (token: AuthToken, id: string) => this.followWorkout(id, authorised("GET", token));

  workoutUpdateDifficulty = (token: AuthToken, id: string, user_difficulty: WorkoutDifficulty) =>
    this.followWorkout(id, authorised("PUT", token, { user_difficulty }));

  // Other users

  users = (token: AuthToken, nickname: string) =>
    this.request("users", authorised("GET", token), { query: { nickname }, read: readUsers });

  user = (token: AuthToken, link: string) => this.follow(link, authorised("GET", token), { read: readUser });

  /** Without a link: the friends of the signed-in user. */
  friends = (token: AuthToken, link?: string) => {
    const options = authorised("GET", token);
    return link
      ? this.follow(link, options, { read: readUsers })
      : this.request("friends", options, { read: readUsers });
  };

  activityFeed = (token: AuthToken, link?: string) => {
    const options = authorised("GET", token);
    return link
      ? this.follow(link, options, { read: readActivityFeed, defer: true })
      : this.request("activity_feed", options, { read: readActivityFeed });
  };

  requestFriend = this.befriend("PUT");
  acceptFriend = this.befriend("POST");
  deleteFriend = this.befriend("DELETE");

  notifications = (token: AuthToken) =>
    this.request("notifications", authorised("GET", token), { read: readNotifications });

  // Others

  getAutoNaviTransformVector = ({ longitude, latitude }: Point) =>
    this.webRequest(
      `${this.services().url("chineseCoordTranslation")}&locations=${longitude},${latitude}`,
      { suppressUrlLoggging: true },
      { read: readLocations },
    );

  sendFeedback = async (files: FeedbackFile[]) => {
    for (const { fileName, filePath } of files) {
      const address = (await this.addressOf("anonFileUpload")) + fileName;
      if (!isWebAddress(address))
        throw new Error(`WebEngineImpl() - sendFeedback(): ${address} is not a valid URI.`);
      const headers = { filename: fileName, "Content-Type": "Application/octet-stream" };
      await transferred(fileClient.upload(address, headers, filePath));
    }
  };

  getUploadActivityURL = () => this.addressOf("uploadActivity");

  getSelfURL = () => this.addressOf("self");

  getWebsiteProgressURL = () => this.addressOf("progressPage");

  /** If another server is chosen meanwhile, callers get the address there. */
  private async addressOf(name: ServiceName): Promise<string> {
    const services = this.services();
    const isLeft = () => services !== this.directory;
    await services.ready(name).catch((error) => {
      if (!isLeft()) throw error;
    });
    if (isLeft()) return this.addressOf(name);
    try {
      return services.url(name);
    } catch {
      throw UNEXPECTED_FAILURE;
    }
  }

  private async request<T>(
    name: ServiceName,
    options: RequestOptions,
    { query, ...handling }: Handling<T> & { query?: Record<string, string | boolean> },
  ): Promise<T> {
    const service = await this.addressOf(name);
    const address = query ? formatURLWithQuery(service, query) : service;
    if (!isWebAddress(address))
      throw new Error(`WebEngineImpl() - _doRequestForService(): ${address} is not a valid URI.`);
    return this.webRequest(address, options, handling);
  }

  /** For links in the profile. */
  private async follow<T>(link: string, options: RequestOptions, handling: Handling<T>): Promise<T> {
    return this.webRequest(new URL(link, this.services().serverUrl).href, options, handling);
  }

  /** For links in activities. */
  private async resolve(link: string, service: ServiceName) {
    return new URL(link, await this.addressOf(service)).href;
  }

  /** A refusal is no error: the next sync brings what the service has stored. */
  private async editActivity(token: AuthToken, link: string, change: object) {
    const address = await this.resolve(link, "activities");
    await this.webRequest(address, authorised("POST", token, change), { ...nothing, defer: true }).catch(
      (error) => {
        if (!isForbidden(error)) throw error;
      },
    );
  }

  private async followWorkout(id: string, options: RequestOptions) {
    const address = `${await this.addressOf("workouts")}/workouts/${id}`;
    return this.webRequest(address, options, { read: (answer) => readWorkoutDetails(answer, id) });
  }

  private befriend(method: Method) {
    return (token: AuthToken, link: string) => this.follow(link, authorised(method, token), nothing);
  }
}

export const newWebEngine = (parts: Parts) => new WebEngineImpl(parts);
