/*
 * Tagged logging. `logFailure` adds no separator between message and error.
 */
import { Log, taggedLog } from "../Native/Log";

export const { debug, log } = taggedLog("WebConnectorImpl");

export const logFailure = (message: string, error: unknown) => log(message + Log.inspect(error));
