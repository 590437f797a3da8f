import { type AppImpl, type DeviceRecord, Log } from "@framework";

/** Works through any connector, because they share one daemon. Returns false if there is none. */
export function updateFirmware(app: AppImpl, { id }: DeviceRecord, line: string) {
  const [connector] = app.getConnectors();
  if (Log.P) Log.p("BaseDeviceFeature", connector ? line : "No connectors");
  void connector?.updateFirmware(id);
  return connector !== undefined;
}
