import { type AppImpl, type DeviceRecord, Log } from "@framework";

/** Any connector reaches every device. False: there is none. */
export function updateFirmware(app: AppImpl, { id }: DeviceRecord, line: string) {
  const [connector] = app.getConnectors();
  if (Log.P) Log.p("BaseDeviceFeature", connector ? line : "No connectors");
  void connector?.updateFirmware(id);
  return connector !== undefined;
}
