import type { Dayjs } from "../Periods/dayjs";
import type { Failure } from "../Queries/ErrorHandler";
import type { DeviceRecord } from "./DeviceRecord";
import type { DeviceType } from "./DeviceType";

export type DiscoveredDevice = {
  id: string;
  name: string;
  type: DeviceType;
  /** "v2" marks a device that pairs through this app. */
  pairingMechanism: string;
};

/** For logs; screens choose their own texts by `code`. */
export const ConnectorFailures = {
  pinRequired: { code: "connector-failure.pin-required", message: "Pin Required" },
  wrongPin: { code: "connector-failure.wrong-pin", message: "Wrong Pin" },
  connectionTimeout: { code: "connector-failure.connection-timeout", message: "Connection timeout" },
  needToPairAgain: { code: "connector-failure.device-need-to-pair-again", message: "Need to pair again" },
  disconnectedOnPairing: {
    code: "connector-failure.disconnected-on-pairing",
    message: "Disconnected on pairing",
  },
  noDevicesFound: { code: "connector-failure.no-devices-found", message: "No devices found" },
  linkedWithAnotherAccount: {
    code: "connector-failure.device-is-linked-with-another-account",
    message: "Device is linked with another account. Are you sure you want to proceed?",
  },
  unsupportedDevice: {
    code: "connector-failure.unsupported-device-detected",
    message: "Device is not support. You should use Halvex Pelora application instead.",
  },
  registrationFailed: {
    code: "connector-failure.device-registration-failed",
    message: "Device registration failed",
  },
  pairAgain: {
    code: "connector-failure.trouble-reconnecting-pair-again",
    message: "trouble_reconnecting_pair_again",
  },
  pairFromScratch: {
    code: "connector-failure.trouble-reconnecting-pair-from-scratch",
    message: "trouble_reconnecting_pair_from_scratch",
  },
} as const satisfies Record<string, Failure>;

export const TROUBLE_RECONNECTING_PAIR_AGAIN = ConnectorFailures.pairAgain;
export const TROUBLE_RECONNECTING_PAIR_FROM_SCRATCH = ConnectorFailures.pairFromScratch;

/** No connector reports the last two today, but the screens know them. */
export type ConnectorFailureCode =
  | (typeof ConnectorFailures)[keyof typeof ConnectorFailures]["code"]
  | "connector-failure.device-is-not-connected-with-pelora-account"
  | "connector-failure.login-bad-credentials";

export type ConnectorFailure = Failure<ConnectorFailureCode>;

export type ConnectorError = {
  /** Null for an error of the daemon that the connector does not know. */
  failure: ConnectorFailure | null;
  /** How often the same error came in a row, from 1 to 5; -1 after a paired device was forgotten. */
  subsequentErrorOccurrence: number;
  pairingProblemsRepeated: boolean;
};

export type ConnectorState = {
  discovered: DiscoveredDevice[];
  paired: DeviceRecord[];
  error: ConnectorError | null;
  status: "idle" | "discovering" | "pairing";
  mockDaemonActive: boolean;
  /** The phone's Bluetooth link. */
  connectionAvailable: boolean;
  locationAvailable: boolean;
  /** When the daemon last brought new activities to the account. */
  lastRefreshReady: Dayjs | null;
};
