import { type ConnectorFailure, ConnectorFailures } from "../ConnectorState";

type Meaning = { failure: ConnectorFailure; isProblem?: true };

/**
 * What the daemon's error types mean while a device pairs. Those marked as a problem count towards the offer
 * of more help.
 */
export const PAIRING_ERRORS: Record<string, Meaning> = {
  pinIsInvalid: { failure: ConnectorFailures.wrongPin },
  deviceIsLinkedWithAnotherAccount: { failure: ConnectorFailures.linkedWithAnotherAccount },
  unsupportedDeviceDetected: { failure: ConnectorFailures.unsupportedDevice },
  pairingTimeout: { failure: ConnectorFailures.connectionTimeout, isProblem: true },
  deviceNeedToPairAgain: { failure: ConnectorFailures.needToPairAgain, isProblem: true },
  disconnectOnPairing: { failure: ConnectorFailures.disconnectedOnPairing, isProblem: true },
};

/** The same while a device is taken over from another account. */
export const OWNERSHIP_ERRORS: Record<string, Meaning> = {
  loginBadCredentials: { failure: ConnectorFailures.registrationFailed },
  registrationFailed: { failure: ConnectorFailures.registrationFailed },
  pairingTimeout: { failure: ConnectorFailures.connectionTimeout },
};
