/*
 * Hands the presenter's labels on unchanged and reads the name, states and charge that decide
 * about visibility and pictures from the device record.
 */
import type { DeviceStatusProps } from "./DeviceStatusPresenter";
import { KinetraDeviceInfoStatus } from "./KinetraDeviceInfoStatus";

export const DeviceStatusView = ({ device, serialLabel, ...labels }: DeviceStatusProps) => (
  <KinetraDeviceInfoStatus
    {...labels}
    serialNumber={serialLabel}
    deviceName={device.name}
    connectionStatus={device.connection.status}
    ziduvEZEStatus={device.ziduvEze.status}
    batteryLevel={device.battery.charge}
  />
);
