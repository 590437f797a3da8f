import type { AppImpl, DeviceRecord } from "@framework";
import type { OpenQueries } from "@ui/Binding/OpenQueries";

/** Calls `take` with a paired device, at once and whenever there is news of it. */
export function followDevice(app: AppImpl, queries: OpenQueries, take: (device: DeviceRecord) => void) {
  for (const connector of app.getConnectors())
    queries.follow(connector.query(), ({ paired: [device] }) => device && take(device));
}
