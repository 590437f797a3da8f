import { fetch } from "#phone/http";
import type { Recording, WatchRecord } from "../WatchRecord";

export type Session = {
  loginId: string;
  authorization: string;
  userAgent: string;
  configURL: string;
};

type UploadOutcome = "done" | "refused" | "offline";

/** Without a body it asks, with one it sends. Nothing, when the service does not offer that. */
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

/** The account as the service knows it, whatever its mail address is. Null when it cannot be told now. */
export async function fetchAccountId(session: Session): Promise<string | null> {
  try {
    const answer = await call(session, "service:user_self");
    return answer?.ok ? (JSON.parse(await answer.text()).opaque_id ?? null) : null;
  } catch {
    return null;
  }
}

/** Tells the account what its owner has. The next link does it again. */
export async function registerWatch(session: Session, { id, typeId, hardwareRevision }: WatchRecord) {
  const device = { device_id: id, type_id: typeId, hardware_revision: hardwareRevision };
  await call(session, "service:device", device).catch(() => {});
}
