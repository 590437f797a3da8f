/*
 * Stands in for a customer care system: it finds and creates contacts, opens incidents and adds
 * texts to them. All routes sit behind a Basic sign-in, and the path decides which user is
 * expected. Contacts and incidents live in the shared service state, where later requests find
 * them by address or id.
 */
import { json, notFound, Refusal, refused } from "../server/answers";
import { type Call, fieldsOf } from "../server/Call";
import { guarded, type Routes } from "../server/routes";
import { pageSettings } from "../settings";

/** The production system has an address for each country, the test system only this one. */
const TEST = "/care/";
/**
 * Captures the quoted address of a query. Inside the quotes, a backslash escape or a doubled quote
 * does not end the text.
 */
const ADDRESS = /EmailList\.Address\s*=\s*'((?:[^'\\]|\\.|'')*)'/;

function isSignedIn({ headers, url, origin }: Call) {
  const { testUser, productionUser, password } = pageSettings(origin).customerCare;
  const user = url.pathname.startsWith(TEST) ? testUser : productionUser;
  return headers.authorization === `Basic ${Buffer.from(`${user}:${password}`).toString("base64")}`;
}

const staffOnly = (routes: Routes) =>
  guarded(routes, (call) => {
    // Throwing here ends the call before its route runs.
    if (!isSignedIn(call)) throw new Refusal(refused("wrongPassword", 401));
    return call;
  });

export const customerCareRoutes = staffOnly({
  "GET */services/rest/connect/v1.3/queryResults": ({ service, url }) => {
    const [, literal] = ADDRESS.exec(url.searchParams.get("query") ?? "") ?? [];
    if (literal === undefined) return refused("invalidField");
    // Undoes both kinds of escaping: o''neil and o\'neil both become o'neil. The group that did
    // not match adds nothing.
    const id = service.contacts.get(literal.replace(/\\(.)|'(')/g, "$1$2"));
    // An unknown address is answered with an empty list of rows, not with an error.
    return json({ items: [{ rows: id === undefined ? [] : [[String(id)]] }] });
  },

  "POST */services/rest/connect/v1.3/contacts": async (call) => {
    const { emails } = await call.fields({ name: "object", emails: "object" });
    const { contacts } = call.service;
    const id = 1001 + contacts.size;
    contacts.set(fieldsOf(emails, { address: "string" }).address, id);
    return json({ id });
  },

  "POST */services/rest/connect/v1.3/incidents": async (call) => {
    const { subject, primaryContact } = await call.fields({ subject: "string", primaryContact: "object" });
    const { incidents } = call.service;
    const contact = fieldsOf(primaryContact, { id: "number" }).id;
    const id = 501 + incidents.length;
    incidents.push({ id, subject, contact, texts: [] });
    return json({ id });
  },

  "POST */services/rest/connect/v1.3/incidents/:id/threads": async (call) => {
    // The id in the path is text. One that is no number becomes NaN, which equals no id.
    const incident = call.service.incidents.find(({ id }) => id === Number(call.params.id));
    if (!incident) return notFound;
    incident.texts.push((await call.fields({ text: "string" })).text);
    return json({});
  },
});
