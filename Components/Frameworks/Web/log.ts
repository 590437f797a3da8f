import { Log } from "../Native/Log";

const TAG = "WebConnectorImpl";

export function debug(message: string) {
  if (Log.D) Log.d(TAG, message);
}

export function production(message: string) {
  if (Log.P) Log.p(TAG, message);
}

export function logFailure(message: string, error: unknown) {
  if (Log.P) Log.p(TAG, message + Log.inspect(error));
}
