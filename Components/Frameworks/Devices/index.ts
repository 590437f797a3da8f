export { type Connector, ConnectorImpl, newConnector } from "./Connector";
export * from "./ConnectorState";
export type * from "./Daemon/Daemon";
export { KinetraDaemon } from "./Daemon/KinetraDaemon";
export { MockDaemon } from "./Daemon/MockDaemon";
export type * from "./DeviceRecord";
export type { DeviceSettingsState } from "./DeviceSettings";
export * from "./DeviceType";
export {
  MAX_TRACKING_SUBSEQUENT_ERROR_OCCURRENCE,
  PAIRING_PROBLEMS_MAX_COUNT,
} from "./Pairing/PairingTrouble";
