import { ActivityTypeConsts } from "../Activities/activityTypes";
import type { AppImpl } from "../Application/AppImpl";
import type { ActivityRecord } from "../Records/ActivityRecord";
import { observeItem } from "../Store/observeItem";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import type { GolfRound, GolfRounds } from "./GolfRound";
import { calculateUltimateRound, type UltimateRound } from "./UltimateRound";

/** The user's golf rounds, and the details that are stored of them. */
export class PlayedRounds {
  /** The newest first; null until they have been read. */
  activities: ActivityRecord[] | null = null;
  kept: GolfRounds | null = null;
  private close = () => {};

  constructor(private readonly app: AppImpl) {}

  start(changed: () => void) {
    const activities = this.app
      .getActivityManager()
      .queryActivities(
        {},
        { sortBy: { attribute: "start_datetime_user", desc: true } },
        { activityIds: [ActivityTypeConsts.golf.activityId] },
      );
    activities.observe({
      changed: (list) => {
        this.activities = list.filter(({ links }) => links?.self);
        changed();
      },
    });
    const kept = observeItem(this.app, StoreManagerKeys.GolfRounds, (rounds) => {
      this.kept = rounds ?? {};
      changed();
    });
    this.close = () => {
      activities.close();
      void kept.then((query) => query.close());
    };
  }

  end() {
    this.close();
  }

  missing() {
    const { activities, kept } = this;
    return activities && kept ? activities.filter(({ links }) => !kept[links.self]) : [];
  }

  /** The best holes on one course; undefined while the details of a round are missing. */
  getUltimateRound(activities: ActivityRecord[]): UltimateRound | undefined {
    const rounds = activities.length > 1 && this.roundsOf(activities);
    return rounds ? calculateUltimateRound(activities, rounds) : undefined;
  }

  /** Null while the details of one of them are missing. */
  roundsOf(activities: ActivityRecord[]): GolfRound[] | null {
    const rounds = activities.flatMap(({ links }) => this.kept?.[links.self] ?? []);
    return rounds.length === activities.length ? rounds : null;
  }
}
