/*
 * Turns a user's feedback into an incident at a customer care service. The requests of
 * makeIncident run one after another because each needs an id from the one before: the contact is
 * found or created, the incident is opened for it, and the text is added as a thread. They all go
 * through request(), which takes the site and the credentials from the server mode. Until
 * setServerMode() chooses production, the test settings apply.
 */
import { settings } from "#phone/settings";
import type { AppImpl } from "../Application/AppImpl";
import { LinkProvider } from "../Localization/LinkProvider";
import { taggedLog } from "../Native/Log";
import { careRegionOf } from "./careRegions";
import { authorised, type Method } from "./Requests/requestOptions";
import { formatURLWithQuery, isWebAddress } from "./Requests/webAddress";
import { isRecord } from "./Requests/withoutMisfits";
import type { ServerMode, WebConnectorState } from "./WebConnectorState";
import type { WebEngineImpl } from "./WebEngine";

type User = Pick<WebConnectorState, "loginId" | "profileInfo">;

const API = "/services/rest/connect/v1.3";
const PRODUCTS = { test: 4588, production: 4619 };
const PRIMARY_ADDRESS = { id: 0 };
const CUSTOMER_ENTRY = { id: 3 };

const TITLES = {
  suggestion: "app_settings_page__feedback_type_suggestion_title",
  problem: "app_settings_page__feedback_type_problem_title",
  question: "app_settings_page__feedback_type_question_title",
} as const;

const { debug } = taggedLog("VERozazIzuDedira");

/** Quotes a text for the service's query language. */
const quoted = (text: string) => `'${text.replace(/[\\']/g, "\\$&")}'`;

/**
 * An answer with id "52" gives 52. A missing, zero or non-numeric id gives undefined, which
 * callers treat as no result.
 */
const readId = (answer: unknown) => (isRecord(answer) ? Number(answer.id) || undefined : undefined);

function readFirstRow(answer: unknown): number | undefined {
  const { items } = answer as { items?: { rows?: string[][] }[] };
  // Takes the first cell of the first row, so items [{ rows: [["57"]] }] give 57. Without rows the
  // empty text parses to NaN, and the result is undefined.
  const id = Number.parseInt(items?.[0]?.rows?.[0]?.[0] ?? "", 10);
  return Number.isNaN(id) ? undefined : id;
}

/** Opens tickets with the maker's customer care. */
export class VERozazIzuDedira {
  private isProduction = false;

  constructor(
    private readonly app: AppImpl,
    private readonly webengine: WebEngineImpl,
  ) {
    if (!app) throw new Error("VERozazIzuDedira(): app param is required.");
  }

  setServerMode(mode: ServerMode) {
    this.isProduction = mode === "production";
    debug(`set server mode to : ${mode}`);
  }

  /**
   * An arrow function, so it keeps its "this" when it is handed on as a callback.
   */
  makeIncident = async (
    { loginId, profileInfo }: User,
    referenceNumber: string,
    incidentType: string,
    feedbackText: string,
    deviceId: string,
    deviceFirmware: string,
  ) => {
    debug("makeIncident");
    if (!loginId) return;
    // The top-level domain .invalid is reserved and never resolves. In test mode the contact is
    // therefore looked up and created under an altered address, not the user's own.
    const address = this.isProduction ? loginId : `${loginId}.invalid`;
    // Creates a contact only if the search finds none, so that a returning user keeps the same
    // one.
    const contact = (await this.findContact(address)) ?? (await this.createContact(address, profileInfo));
    if (!contact || contact === -1) return;

    const incident = await this.createIncident(contact, this.subjectOf(referenceNumber, incidentType));
    debug(`_createIncident: ${incident}`);
    // The thread's path contains the incident's id, so without one the text cannot be sent.
    if (!incident) return;

    const text = `${feedbackText}\n\n${this.describePhone(deviceId, deviceFirmware)}`;
    await this.request("POST", `/incidents/${incident}/threads`, { entryType: CUSTOMER_ENTRY, text });
    debug(`_updateThread: ${feedbackText}`);
  };

  private findContact(address: string): Promise<number | undefined> {
    // The address becomes part of the query's text. Quoting turns a'b into 'a\'b', as the
    // apostrophe would otherwise end the literal early.
    const query = `SELECT Contacts.id FROM Contacts WHERE Contacts.Emails.EmailList.Address = ${quoted(address)}`;
    return this.request("GET", formatURLWithQuery("/queryResults", { query }), undefined, readFirstRow);
  }

  private async createContact(address: string, { content }: User["profileInfo"]) {
    // The names come from the profile. Without one no contact is created, and makeIncident stops
    // before opening an incident.
    if (!content) return undefined;
    const id = await this.request("POST", "/contacts", {
      name: { first: content.first_name, last: content.last_name },
      emails: { address, addressType: PRIMARY_ADDRESS },
    });
    debug(`_createContactIdForUser: ${id}`);
    return id;
  }

  private createIncident(contact: number, subject: string) {
    // The language that the app has loaded decides which interface and queue receive the incident.
    const code = LinkProvider.getValidLanguageCode(this.locales().loaded);
    const region = careRegionOf(code);
    return this.request("POST", "/incidents", {
      primaryContact: { id: contact },
      subject,
      product: { id: this.isProduction ? PRODUCTS.production : PRODUCTS.test },
      interface: { id: region.interface },
      queue: { id: region.queue },
    });
  }

  private subjectOf(referenceNumber: string, incidentType: string) {
    const { systemName } = this.app.getAppInfo().deviceInfo;
    // An unknown type has no title, so with reference number 17 the subject simply begins with
    // "(17) - ".
    const title = TITLES[incidentType as keyof typeof TITLES];
    const prefix = title ? `${this.app.strings()[title]} ` : "";
    return `${prefix}(${referenceNumber}) - Halvex Kinetra ${systemName}`;
  }

  private describePhone(deviceId: string, deviceFirmware: string) {
    const { versionName, deviceInfo } = this.app.getAppInfo();
    const facts = {
      kinetraAppVersion: versionName,
      os: deviceInfo.systemName,
      osVersion: deviceInfo.systemVersion,
      halvexDeviceMuid: deviceId,
      halvexSoftwareVersion: deviceFirmware,
    };
    return Object.entries(facts)
      .map(([name, value]) => `${name}: ${value}\n`)
      .join("");
  }

  /**
   * By default the answer is read as an object with an id. The contact search passes readFirstRow
   * instead, because its answer is a table.
   */
  private async request(method: Method, path: string, body?: object, read = readId) {
    const address = this.siteAddress() + API + path;
    if (!isWebAddress(address))
      throw new Error(`VERozazIzuDedira() - _getContactIdForEmail(): ${address} is not a valid URI.`);
    const options = authorised(method, this.token(), body);
    // Comes after the spread so that this language wins over a header of the same name in the
    // options.
    const headers = { ...options.headers, "Accept-Language": this.language() };
    const suppressUrlLoggging = method === "GET"; // the address contains the user's e-mail address
    return this.webengine.webRequest(address, { ...options, headers, suppressUrlLoggging }, { read });
  }

  private siteAddress() {
    return this.isProduction
      ? LinkProvider.getCustomerCareUrl(this.locales())
      : settings.customerCare.testAddress;
  }

  private token() {
    const { productionUser, testUser, password } = settings.customerCare;
    const user = this.isProduction ? productionUser : testUser;
    // HTTP Basic authentication expects user and password joined by a colon and encoded as Base64.
    return { token_type: "Basic", token: btoa(`${user}:${password}`) };
  }

  private language() {
    // For the locale "de_DE" this gives "de".
    return this.isProduction ? this.locales().loaded.split("_", 1)[0] : "en";
  }

  private locales() {
    return this.app.getLocalizer().getLocales();
  }
}

export const newVERozazIzuDedira = ({ app, webengine }: { app: AppImpl; webengine: WebEngineImpl }) =>
  new VERozazIzuDedira(app, webengine);
