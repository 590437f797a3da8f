import { fetch } from "#phone/http";
import { phone } from "../controls";
import { requestPermission } from "../permissions";
import { getPlatform } from "../platform";
import { emitNativeEvent } from "./events";

const session = { authorization: "", userAgent: "", uploadUrl: "" };

/** A plausible number of steps for this time of day. */
function stepsOfToday() {
  const now = new Date();
  const midnight = new Date(now).setHours(0, 0, 0, 0);
  const hoursAwake = Math.max(0, (now.getTime() - midnight) / 3_600_000 - 7);
  return Math.round(hoursAwake * 500);
}

async function upload(email: string) {
  const { ok } = await fetch(session.uploadUrl, {
    method: "POST",
    headers: {
      Authorization: session.authorization,
      "Content-Type": "application/json",
      "User-Agent": session.userAgent,
    },
    body: JSON.stringify({
      source: "health-store",
      email,
      date: new Date().toISOString(),
      steps: stepsOfToday(),
    }),
  });
  if (ok) emitNativeEvent("NativeActivityTrackingUploadCompleteEvent");
}

export const NativeActivityTrackingModule = {
  isNativeActivityTrackingAvailable: async () => phone.state.healthStore,
  requestAuthorizationFor: async (_email: string) => (await requestPermission("HEALTH_STORE")) === "granted",
  setAuthToken(token: string, tokenType: string) {
    session.authorization = `${tokenType} ${token}`;
  },
  setUserAgent(userAgent: string) {
    session.userAgent = userAgent;
  },
  setUrls(uploadUrl: string, _selfUrl: string) {
    session.uploadUrl = uploadUrl;
  },
  /** Completes with true, because the export has begun, however it ends. Android waits for the end. */
  async startNativeActivityExport(email: string) {
    const end = upload(email).catch(() => {});
    if (getPlatform() === "android") await end;
    return true;
  },
};
