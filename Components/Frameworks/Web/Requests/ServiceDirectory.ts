/*
 * Turns service names into addresses, some from fixed paths on the server and the others from a
 * configuration document. Callers await `ready` for a name and then read the address with `url`,
 * which does not wait. `ready` lets one update run at a time, which takes the stored document if
 * that is allowed and still valid, and otherwise fetches a new one. A fetch also tries to store
 * the document and its expiry for a later start. `leave` releases the waiting callers and removes
 * what is stored.
 */
import { Log, taggedLog } from "@framework/Native/Log";
import type { StoreManager } from "@framework/Store/StoreManager";
import { StoreManagerKeys, StoreManagerSecureKeys } from "@framework/Store/StoreManagerKeys";

import { isWebAddress } from "./webAddress";
import { WEB_ENGINE, type WebRequest } from "./webRequest";
import { isRecord } from "./withoutMisfits";

const { log } = taggedLog(WEB_ENGINE);

export const CLIENT_IDENTIFIER = "uxxuggn7.9";

/**
 * The values are the keys under which the configuration document holds the addresses. A document
 * must have all of them to be stored, so a new entry here makes stored documents without it
 * incomplete.
 */
const CONFIGURED = {
  login: "service:auth_user",
  logout: "service:logout",
  self: "service:user_self",
  activities: "service:activity_index",
  trails: "service:trails",
  goals: "service:goal_index",
  resetPassword: "service:start_password_reset",
  createAccount: "service:user_create",
  anonFileUpload: "service:anon_file_upload",
  progressPage: "webapp:progress_page",
  uploadActivity: "service:upload",
  chineseCoordTranslation: "mobile:chinese_coord_translation_url",
  workouts: "service:training",
} as const;

const FIXED = {
  users: "/service/webapi/v2/search/users",
  notifications: "/service/webapi/v2/notification",
  friends: "/service/webapi/v2/friends",
  activity_feed: "/service/webapi/v2/activity_feed",
} as const;

export type ServiceName = keyof typeof CONFIGURED | keyof typeof FIXED;

/** Addresses by configuration key. */
type WebConfig = Record<string, string>;
/**
 * Only `valid` lets `ready` return without an update, and only `not-valid` lets an update look at
 * the stored document.
 */
type ConfigState = "not-valid" | "updating" | "valid" | "invalidated";

const isFixed = (name: ServiceName): name is keyof typeof FIXED => name in FIXED;

/** Addresses may contain placeholders in braces. */
const isAddress = (value: unknown) => typeof value === "string" && isWebAddress(value.replace(/[{}]/g, ""));

/**
 * Keeps the known keys that hold an address and ignores the rest. A document that names only some
 * services is accepted; one that names none throws, so that it does not replace the addresses in
 * use.
 */
function readConfig(answer: unknown): WebConfig {
  const fields = isRecord(answer) ? answer : {};
  const known = Object.values(CONFIGURED).filter((key) => isAddress(fields[key]));
  if (!known.length) throw new Error("The configuration names no service");
  return Object.fromEntries(known.map((key) => [key, String(fields[key])]));
}

const isWhole = (config: WebConfig) => Object.values(CONFIGURED).every((key) => key in config);

/**
 * Missing or unreadable text gives an invalid date, whose time is NaN, and so null.
 */
function readExpiry(text?: string): Date | null {
  const expiry = new Date(text ?? "");
  return Number.isNaN(expiry.getTime()) ? null : expiry;
}

/** The addresses of one server's services, from its configuration document. */
export class ServiceDirectory {
  private state: ConfigState = "not-valid";
  private addresses: WebConfig = {};
  private expiry: Date | null = null;
  private running: Promise<void> | null = null;
  private isLeft = false;
  private announceLeaving = () => {};
  /**
   * The executor runs at once and puts the resolver into `announceLeaving`. That field must be
   * declared first, or its initial empty function would overwrite the resolver.
   */
  private readonly leaving = new Promise<void>((resolve) => {
    this.announceLeaving = resolve;
  });

  /** `startsFromCache`: the stored configuration belongs to this server. */
  constructor(
    readonly serverUrl: string,
    private readonly webRequest: WebRequest,
    private readonly store: StoreManager,
    private readonly startsFromCache: boolean,
  ) {}

  configURL() {
    return `${this.serverUrl}/service/config/config.json?client=${CLIENT_IDENTIFIER}`;
  }

  /** The address that is known now, which may be out of date. */
  url(name: ServiceName): string {
    // The fixed paths start with a slash, so they replace any path that `serverUrl` has.
    if (isFixed(name)) return new URL(FIXED[name], this.serverUrl).href;
    const address = this.addresses[CONFIGURED[name]];
    if (address !== undefined) return address;
    const available = Log.inspect(this.addresses);
    log(`_urlForService() url for ${name} not available. Available URLs ${available}`);
    throw new Error("WebEngineImpl - _urlForService(): url not available for provided service key");
  }

  /** Completes when the addresses are up to date, or when another server has been chosen. */
  async ready(needed: ServiceName) {
    // Expiry changes the state only. The old addresses stay, so `url` can still answer while the
    // update runs. Without a known expiry the configuration stays valid.
    if (this.state === "valid" && this.expiry && new Date() > this.expiry) {
      this.moveTo("invalidated");
      log(`Invalidated cached config. Expired at ${this.expiry}`);
    }
    // A valid configuration may lack the needed name, which leads to another update. If the new
    // document lacks it too, this method still completes and `url` throws.
    const isKnown = isFixed(needed) || CONFIGURED[needed] in this.addresses;
    if (this.state === "valid" && isKnown) return;
    // Callers that come during an update share its promise. It is cleared after success and
    // failure alike, so that a failed update can be tried again.
    this.running ??= this.update().finally(() => {
      this.running = null;
    });
    // A failed update rejects here for each waiting caller, unless the server was left before.
    await Promise.race([this.running, this.leaving]);
  }

  /** Answers that arrive later must not be used for the next server. */
  async leave() {
    // Set before the first await, so that an answer that reaches `cache` from now on is not
    // stored.
    this.isLeft = true;
    this.announceLeaving();
    log("Clearing config.json cache");
    await this.store.removeItem(StoreManagerKeys.WebConfigExpiryDate);
    await this.store.removeSecureItem(StoreManagerSecureKeys.WebConfig);
  }

  /**
   * The store is tried only from `not-valid`. After an expiry or for a missing name the document
   * has to come from the network. A failure leads back to `not-valid` but keeps the addresses that
   * were loaded before.
   */
  private async update() {
    try {
      const isFirst = this.state === "not-valid";
      const isCached = isFirst && this.startsFromCache && (await this.loadCached());
      if (!isCached) await this.fetch();
      log(`Updated service keys: ${Object.keys(this.addresses)}`);
      this.moveTo("valid");
    } catch (error) {
      this.moveTo("not-valid");
      throw error;
    }
  }

  /** Also loads an expired configuration, for requests that cannot wait. */
  private async loadCached(): Promise<boolean> {
    try {
      const expiry = await this.store.getItem(StoreManagerKeys.WebConfigExpiryDate);
      this.expiry = readExpiry(expiry ?? undefined);
      const document = this.expiry && (await this.store.getSecureItem(StoreManagerSecureKeys.WebConfig));
      if (!this.expiry || !document) return false;
      this.addresses = readConfig(document);
    } catch (error) {
      log(`Cannot read cached config.json: ${Log.inspect(error)}`);
      return false;
    }
    // An expired or incomplete document gives false, so `update` fetches, though its addresses are
    // already in place for `url`.
    const isValid = new Date() < this.expiry && isWhole(this.addresses);
    log(
      isValid
        ? `Cached config.json valid. Expires at ${this.expiry}`
        : `Cached config.json invalid. Expired at ${this.expiry}`,
    );
    return isValid;
  }

  private async fetch() {
    this.moveTo("updating");
    log("Fetching config.json from WS");
    this.addresses = await this.webRequest(this.configURL(), undefined, {
      read: async (answer, { headers }) => {
        const config = readConfig(answer);
        // Expiry comes from the response headers, which are at hand only while the answer is read.
        // A failure of the store is just logged, since the addresses can be used without it.
        await this.cache(config, readExpiry(headers.map.expires?.[0])).catch((error: unknown) => {
          log(`Cannot cache config.json: ${Log.inspect(error)}`);
        });
        return config;
      },
    });
  }

  private async cache(config: WebConfig, expiry: Date | null) {
    // Set before the checks below, because the expiry also counts for a configuration that is only
    // held in memory.
    this.expiry = expiry;
    if (this.isLeft) return;
    if (!isWhole(config)) {
      log(`Cannot cache config.json because it only names ${Object.keys(config)}`);
      return;
    }
    if (!expiry) {
      log("Cannot cache config.json because cannot parse Expiry header");
      return;
    }
    await this.store.setItem(StoreManagerKeys.WebConfigExpiryDate, expiry.toISOString());
    await this.store.setSecureItem(StoreManagerSecureKeys.WebConfig, config);
    log(`Cached config.json locally. Expires at ${expiry}`);
  }

  private moveTo(state: ConfigState) {
    if (state !== this.state) log(`Config State ${this.state} -> ${state}`);
    this.state = state;
  }
}
