import { reachability } from "#phone/reachability";
import type { AppImpl } from "../Application/AppImpl";
import { Log, taggedLog } from "../Native/Log";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import type { GolfRound, GolfRounds } from "./GolfRound";
import type { PlayedRounds } from "./PlayedRounds";

/**
 * Rounds are stored in one item, which is written as a whole each time. So each batch is as large as what is
 * stored already, from this size on.
 */
const FIRST_BATCH = 10;
/** Keeps batches small enough that a short visit to the app stores at least one. */
const LARGEST_BATCH = 40;

const { debug, log } = taggedLog("GolfRounds");

/**
 * Fetches the holes of every round and stores them in an item of its own: the collection of activity details
 * holds only a few activities.
 */
export class RoundsFetcher {
  private readonly tried = new Set<string>();
  private isFetching = false;

  constructor(
    private readonly app: AppImpl,
    private readonly rounds: PlayedRounds,
  ) {}

  start() {
    let known: string | undefined;
    this.app
      .getWebConnector()
      .query()
      .observe({
        changed: ({ loginState, completeSyncs }) => {
          const current = `${loginState.status} ${completeSyncs}`;
          if (current === known) return;
          known = current;
          this.tryAgain();
        },
      });
    reachability.addEventListener("connectionChange", () => this.tryAgain());
  }

  fetchMissing() {
    if (this.isFetching || !this.isSignedIn()) return;
    this.isFetching = true;
    void this.fetchAll()
      .catch((error) => log(`Rounds cannot be kept: ${Log.inspect(error)}`))
      .finally(() => {
        this.isFetching = false;
      });
  }

  private tryAgain() {
    this.tried.clear();
    this.fetchMissing();
  }

  /** Starts with the oldest rounds: the details of the newest are being stored anyway. */
  private async fetchAll() {
    await this.app.getActivityManager().storedActivities();
    const getSize = () => Math.max(FIRST_BATCH, Object.keys(this.rounds.kept ?? {}).length);
    const next = () =>
      this.rounds
        .missing()
        .map(({ links }) => links.self)
        .filter((link) => !this.tried.has(link))
        .slice(-Math.min(LARGEST_BATCH, getSize()))
        .reverse();
    for (let links = next(); links.length; links = next()) {
      const found: GolfRounds = {};
      for (const link of links) {
        this.tried.add(link);
        const round = await this.fetch(link);
        if (round) found[link] = round;
      }
      await this.keep(found);
    }
  }

  private async fetch(link: string): Promise<GolfRound | undefined> {
    try {
      const stored = await this.app.getStoreManager().getCollection("activityDetails").find(link);
      const details = stored ?? (await this.app.getActivityManager().getActivityDetails(link));
      if (!details) return undefined;
      const { round_id, start_datetime_user, hole } = details;
      return { round_id, start_datetime_user, hole };
    } catch (error) {
      debug(`No details for ${link}: ${Log.inspect(error)}`);
      return undefined;
    }
  }

  /** Drops rounds that were deleted or changed meanwhile. */
  private async keep(found: GolfRounds) {
    if (!Object.keys(found).length || !this.isSignedIn()) return;
    const { activities, kept } = this.rounds;
    const all = { ...kept, ...found };
    const links = (activities ?? []).map(({ links }) => links.self).filter((link) => all[link]);
    const rounds = Object.fromEntries(links.map((link) => [link, all[link]]));
    await this.app.getStoreManager().setItem(StoreManagerKeys.GolfRounds, rounds);
  }

  private isSignedIn() {
    return this.app.getWebConnector().getStatus() === "loggedIn";
  }
}
