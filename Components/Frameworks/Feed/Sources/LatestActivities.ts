/*
 * Offers the newest activities that are not tracking activities, cut off where a sixth map would
 * appear. Each change of the activities leads to a new choice, while a change of dismissed cards
 * or of the time zone only offers the last choice again.
 */
import { isTrackingActivity } from "@framework/Activities/activityTypes";
import type { AppImpl } from "@framework/Application/AppImpl";
import { nextTurn } from "@framework/Basics/turns";
import { onNewTimeZone } from "@framework/Periods/timeZone";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import { newKinetraActivityDocument } from "../Documents/activityDocuments";
import { observeDismissedCards } from "../dismissedCards";
import { LatestSource } from "./LatestSource";

const MOST_MAPS = 5;

/** The newest activities, no more than the feed can show maps for. */
export class LatestActivities extends LatestSource {
  readonly type = "sport_activity";

  constructor(
    app: AppImpl,
    private readonly max: number,
  ) {
    super(app);
  }

  start() {
    void observeDismissedCards(this.app, () => this.offerLast());
    onNewTimeZone(() => this.offerLast());
    this.app
      .getActivityManager()
      .queryActivities()
      .observe({ changed: (activities) => this.offer(this.attempt(() => this.choose(activities))) });
  }

  /** The feed forgets what it had no room for. There may be some when all other cards have been renewed. */
  private offerLast() {
    // Waits for running interactions and one more turn, so that the other cards can be renewed
    // first.
    void this.app
      .getInteractionManager()
      .runAfterInteractions(nextTurn)
      .then(() => this.offerAgain());
  }

  private choose(activities: ActivityRecord[]) {
    const newest = activities.filter((activity) => !isTrackingActivity(activity)).slice(0, this.max);
    const mapped = newest.filter(({ bounding_box }) => bounding_box);
    // Cuts the list instead of skipping single activities, so no gap appears in it. If the sixth
    // activity with a `bounding_box` is at index 8, the first 8 stay, five of them with maps;
    // later ones without a map go too.
    const end = mapped.length > MOST_MAPS ? newest.indexOf(mapped[MOST_MAPS]) : newest.length;
    return newest
      .slice(0, end)
      .map((activity) => newKinetraActivityDocument(activity, { showActivityScore: true }));
  }
}
