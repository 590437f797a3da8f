import type { AppImpl } from "../Application/AppImpl";
import { Log } from "../Native/Log";
import { dayjs } from "../Periods/dayjs";
import type { ActivityDetails } from "../Records/ActivityDetails";
import type { ActivityRecord } from "../Records/ActivityRecord";

/** Details of older days are not stored: they would push those of the newest activities out of the store. */
const STORED_DAYS = 28;

/** The hourly values behind a tracked day's totals. They are fetched when first asked for. */
export class DayDetails {
  private readonly known = new WeakMap<ActivityRecord, Promise<ActivityDetails | undefined>>();

  constructor(private readonly app: AppImpl) {}

  /** Completes with undefined when they cannot be fetched now. The next call tries again. */
  async get(totals: ActivityRecord): Promise<ActivityDetails | undefined> {
    const known = this.known.get(totals) ?? this.load(totals);
    this.known.set(totals, known);
    const details = await known;
    if (!details) this.known.delete(totals);
    return details;
  }

  private async load({ links, start_datetime }: ActivityRecord) {
    try {
      const store = this.app.getStoreManager().getCollection("activityDetails");
      const web = this.app.getWebConnector();
      const stored = await store.find(links.self);
      if (stored) return stored;
      const isRecent = dayjs().diff(start_datetime, "day") < STORED_DAYS;
      return await (isRecent ? web.syncActivityDetailsAsync : web.getActivityDetailsAsync)(links.self);
    } catch (error) {
      if (Log.D) Log.d("Goals", `No details for ${links.self}: ${Log.inspect(error)}`);
      return undefined;
    }
  }
}
