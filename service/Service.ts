import type { Account } from "./account";
import type { Journal } from "./changes/Journal";
import type { Sessions } from "./server/Sessions";

type ReceivedFile = { name: string; size: number; text: string };
type Incident = { id: number; subject: string; contact: number; texts: string[] };

/** What the server holds while it runs. */
export type Service = {
  accounts: Account[];
  sessions: Sessions;
  /** Keeps what is sent; without it, the server forgets all when it ends. */
  journal?: Journal;
  /** Activities by account, device and start: sent again, one changes nothing, even when deleted since. */
  uploads: Map<string, number>;
  feedback: ReceivedFile[];
  /** The addresses for which a new password was asked for. */
  passwordResets: string[];
  /** Customer care's contacts: ids by e-mail address. */
  contacts: Map<string, number>;
  incidents: Incident[];
  /** What the app last reported of its use, oldest first. */
  analytics: unknown[];
};
