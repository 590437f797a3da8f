import type { ActivityDetails, ActivityRecord, AppImpl } from "@framework";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import { reachability } from "#phone/reachability";

/** What was recorded of an activity in the feed. */
export class CardDetails {
  record: ActivityDetails | null = null;
  /** They were asked for in vain, and are asked for again when the network returns. */
  areMissing = false;
  private wereAskedInVain = false;
  private isSyncing = false;
  private readonly queries = new OpenQueries();
  private network?: { remove(): void };

  constructor(
    private readonly app: AppImpl,
    private readonly link: ActivityRecord["links"]["self"],
    private readonly onChanged: () => void,
  ) {}

  /** Those of the user's own activities are kept. */
  followStored() {
    const query = this.app.getActivityManager().queryActivityDetails({ key: this.link });
    this.queries.follow(query, ([record]) => (record ? this.take(record) : void this.sync()));
    this.queries.follow(this.app.getWebConnector().query(), ({ syncState }) => {
      this.isSyncing = syncState.status === "syncing";
      this.giveUp();
    });
    this.network = reachability.addEventListener("connectionChange", (isOnline) => {
      if (isOnline && !this.record) void this.sync();
    });
  }

  async fetch() {
    const record = await this.app
      .getActivityManager()
      .getActivityDetails(this.link)
      .catch(() => undefined);
    this.take(record);
  }

  close() {
    this.network?.remove();
    this.queries.closeAll();
  }

  /** What arrives comes through the query, also when somebody else is asking for it already. */
  private async sync() {
    const record = await this.app
      .getWebConnector()
      .syncActivityDetailsAsync(this.link)
      .catch(() => undefined);
    this.wereAskedInVain = !record;
    this.giveUp();
  }

  private giveUp() {
    if (this.wereAskedInVain && !this.isSyncing && !this.record && !this.areMissing) this.take(undefined);
  }

  private take(record: ActivityDetails | undefined) {
    this.record = record ?? this.record;
    this.areMissing = !this.record;
    this.onChanged();
  }
}
