/*
 * Works out the ultimate round of one course from PlayedRounds. `start` links each change there to
 * `notify`, so that those who observe a query hear of it, and `close` ends PlayedRounds.
 */
import {
  type AppImpl,
  newCollectionQuery,
  newCollectionQueryable,
  PlayedRounds,
  type UltimateRound,
} from "@framework";

type Course = { courseId: number };

/** Delivers a course's ultimate round, but only when the details of all rounds played there are known. */
export class UltimateRoundsGenerator {
  private readonly rounds: PlayedRounds;
  private readonly ultimateRounds = newCollectionQueryable<UltimateRound, Course>(
    (observer, { courseId }) => {
      const played = this.rounds.activities?.filter(({ course_id }) => course_id === courseId);
      // Returning without `changed` keeps observers waiting instead of telling them that there is
      // no round. A course without rounds passes this check and gives an empty list.
      if (!played || (played.length > 1 && !this.rounds.roundsOf(played))) return;
      observer.changed([this.rounds.getUltimateRound(played) ?? []].flat());
    },
  );

  constructor({ app }: { app: AppImpl }) {
    this.rounds = new PlayedRounds(app);
  }

  start() {
    this.rounds.start(() => this.ultimateRounds.notify());
  }

  close() {
    this.rounds.end();
  }

  queryUltimateRound(course: Course) {
    return newCollectionQuery<UltimateRound, Course>(this.ultimateRounds, course, {});
  }
}

export const newUltimateRoundsGenerator = (parts: { app: AppImpl }) => new UltimateRoundsGenerator(parts);
