import { fetch } from "#phone/http";
import type { Recording } from "../WatchRecord";

export type Session = {
  loginId: string;
  authorization: string;
  userAgent: string;
  configURL: string;
};

type UploadOutcome = "done" | "refused" | "offline";

async function post({ configURL, authorization, userAgent }: Session, body: string) {
  const headers = { "User-Agent": userAgent };
  const configuration = await fetch(configURL, { headers });
  if (!configuration.ok) return false;
  const { "service:upload": address } = JSON.parse(await configuration.text());
  const request = {
    method: "POST",
    headers: { ...headers, Authorization: authorization, "Content-Type": "application/json" },
    body,
  };
  return (await fetch(address, request)).ok;
}

export async function uploadRecording(
  session: Session,
  device_id: string,
  recording: Recording,
): Promise<UploadOutcome> {
  try {
    return (await post(session, JSON.stringify({ device_id, ...recording }))) ? "done" : "refused";
  } catch {
    return "offline";
  }
}
