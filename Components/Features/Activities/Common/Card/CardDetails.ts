import type { ActivityDetails, ActivityRecord, AppImpl } from "@framework";
import { OpenQueries } from "@ui/Binding/OpenQueries";

/** The details of an activity in the feed. */
export class CardDetails {
  record: ActivityDetails | null = null;
  /** The service did not send them. They are requested again when the network returns, and after each sync. */
  areMissing = false;
  private wereAskedInVain = false;
  private isSyncing = false;
  private completeSyncs = 0;
  private readonly queries = new OpenQueries();

  constructor(
    private readonly app: AppImpl,
    private readonly link: ActivityRecord["links"]["self"],
    private readonly onChanged: () => void,
  ) {}

  /** Only the details of the user's own activities are stored. */
  followStored() {
    const query = this.app.getActivityManager().queryActivityDetails({ key: this.link });
    this.queries.follow(query, ([record]) => (record ? this.take(record) : void this.sync()));
    this.queries.follow(this.app.getWebConnector().query(), ({ syncState, completeSyncs }) => {
      const hasSynced = completeSyncs !== this.completeSyncs;
      this.completeSyncs = completeSyncs;
      this.isSyncing = syncState.status === "syncing";
      if (hasSynced && this.wereAskedInVain && !this.record) void this.sync();
      this.giveUp();
    });
    this.queries.followNetwork(() => {
      if (!this.record) void this.sync();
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
    this.queries.closeAll();
  }

  /** The query delivers the details, even if another screen has requested them already. */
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
