import type { Account } from "./account";
import type { Journal } from "./changes/Journal";
import type { Sessions } from "./server/Sessions";

type ReceivedFile = { name: string; size: number; text: string };
type Incident = { id: number; subject: string; contact: number; texts: string[] };

/** The server's state while it runs. */
export type Service = {
  accounts: Account[];
  sessions: Sessions;
  /** Stores changes for the next start. Without it, they are lost when the server ends. */
  journal?: Journal;
  /**
   * Ids of uploaded activities by account, device and start. A second upload changes nothing, even if the
   * activity was deleted meanwhile.
   */
  uploads: Map<string, number>;
  feedback: ReceivedFile[];
  /** E-mail addresses for which a new password was requested. */
  passwordResets: string[];
  /** Ids of customer care's contacts by e-mail address. */
  contacts: Map<string, number>;
  incidents: Incident[];
  /** Events from the app's analytics, the oldest first. */
  analytics: unknown[];
};
