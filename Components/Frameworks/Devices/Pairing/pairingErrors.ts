import { type ConnectorFailure, ConnectorFailures } from "../ConnectorState";

type Meaning = { failure: ConnectorFailure; isProblem?: true };

/** What the daemon's error types mean while a device pairs. A problem counts towards the offer of further help. */
export const PAIRING_ERRORS: Record<string, Meaning> = {
  pinIsInvalid: { failure: ConnectorFailures.wrongPin },
  deviceIsLinkedWithAnotherAccount: { failure: ConnectorFailures.linkedWithAnotherAccount },
  unsupportedDeviceDetected: { failure: ConnectorFailures.unsupportedDevice },
  pairingTimeout: { failure: ConnectorFailures.connectionTimeout, isProblem: true },
  deviceNeedToPairAgain: { failure: ConnectorFailures.needToPairAgain, isProblem: true },
  disconnectOnPairing: { failure: ConnectorFailures.disconnectedOnPairing, isProblem: true },
};

/** What they mean while a device moves over from another account. */
export const OWNERSHIP_ERRORS: Record<string, Meaning> = {
  loginBadCredentials: { failure: ConnectorFailures.registrationFailed },
  registrationFailed: { failure: ConnectorFailures.registrationFailed },
  pairingTimeout: { failure: ConnectorFailures.connectionTimeout },
};
