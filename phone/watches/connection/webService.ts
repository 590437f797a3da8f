import { fetch } from "#phone/http";
import type { Recording, WatchRecord } from "../WatchRecord";

export type Session = {
  loginId: string;
  authorization: string;
  userAgent: string;
  configURL: string;
};

type UploadOutcome = "done" | "refused" | "offline";

/** Sends `body`, or fetches if there is none. Undefined if the service does not offer it. */
async function call({ configURL, authorization, userAgent }: Session, service: string, body?: object) {
  const headers = { "User-Agent": userAgent };
  const configuration = await fetch(configURL, { headers });
  const address = configuration.ok && JSON.parse(await configuration.text())[service];
  if (!address) return null;
  return fetch(address, {
    method: body ? "POST" : "GET",
    headers: { ...headers, Authorization: authorization, "Content-Type": "application/json" },
    body: body && JSON.stringify(body),
  });
}

export async function uploadRecording(
  session: Session,
  device_id: string,
  recording: Recording,
): Promise<UploadOutcome> {
  try {
    const answer = await call(session, "service:upload", { device_id, ...recording });
    return answer?.ok ? "done" : "refused";
  } catch {
    return "offline";
  }
}

/** The account's id, which stays the same when the e-mail address changes. Null if it cannot be fetched now. */
export async function fetchAccountId(session: Session): Promise<string | null> {
  try {
    const answer = await call(session, "service:user_self");
    return answer?.ok ? (JSON.parse(await answer.text()).opaque_id ?? null) : null;
  } catch {
    return null;
  }
}

/** Tells the service which devices the account has. If it fails, the next sync tries again. */
export async function registerWatch(session: Session, { id, typeId, hardwareRevision }: WatchRecord) {
  const device = { device_id: id, type_id: typeId, hardware_revision: hardwareRevision };
  await call(session, "service:device", device).catch(() => {});
}
