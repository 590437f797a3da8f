import type { DaemonContext } from "./DaemonContext";
import { BAND, GOLF_WATCH, NEXT_OWNER, newWatch, WATCH, type WatchRecord } from "./WatchRecord";

const TYPE_IDS: Record<string, WatchRecord["typeId"]> = { watch: WATCH, band: BAND, fairlo: GOLF_WATCH };

type DeviceData = { deviceType: string; id: string; name: string; serialNumber: string };

/** Imports a watch from the earlier companion app. It then belongs to the next user who signs in. */
export function importWatch(context: DaemonContext, data: { deviceData?: DeviceData }) {
  const typeId = TYPE_IDS[data.deviceData?.deviceType ?? ""];
  if (!data.deviceData || !typeId || context.troubleAt("importDevice"))
    throw Object.assign(new Error("The device cannot be imported."), { code: "deviceImportError" });
  const { id, name, serialNumber } = data.deviceData;
  const watch = context.find(id) ?? context.add(newWatch({ id, typeId, name, serialNumber }));
  watch.owner = context.user() ?? NEXT_OWNER;
  context.save();
}
