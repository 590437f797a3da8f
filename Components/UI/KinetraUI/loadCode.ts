import { type AppImpl, Log, taggedLog } from "@framework";
import { reloadPage } from "#phone/reload";
import { tellFailure } from "./tellFailedChange";

const { log } = taggedLog("loadCode");
const failed = new Set<string>();

/** Loads a part of the app that is not needed at the start. If it cannot be fetched, the user is told. */
export async function loadCode<Code>(app: AppImpl, name: string, load: () => Promise<Code>) {
  try {
    return await load();
  } catch (error) {
    log(`${name} cannot be loaded: ${Log.inspect(error)}`);
    if (failed.has(name)) await reloadPage(error);
    failed.add(name);
    await new Promise<void>((onRead) => tellFailure(app, "internet_connection_error", onRead));
  }
}
