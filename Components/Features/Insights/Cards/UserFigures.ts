import type { AppImpl, UserProfile } from "@framework";
import type { OpenQueries } from "@ui/Binding/OpenQueries";

/** The user's profile and the latest value of one tracked type, for sentences that speak of both. */
export class UserFigures {
  userProfile?: UserProfile;
  latest?: number;

  constructor(
    private readonly app: AppImpl,
    private readonly trackingType: "vo2_max" | "fit_age",
  ) {}

  follow(queries: OpenQueries, changed: () => void) {
    queries.follow(this.app.getUserManager().query(), ({ profileInfo }) => {
      // nobody can be placed beside an unknown age
      if (!profileInfo.content?.birthdate) return;
      this.userProfile = profileInfo.content;
      changed();
    });
    const options = {
      types: [this.trackingType],
      valueOffsets: [{ start: 0, count: 1 }],
      useLastDataTime: true,
    };
    queries.follow(this.app.getGoals().queryTracking(options), ([series]) => {
      const value = series?.values[0]?.value;
      if (value === undefined) return;
      this.latest = value;
      changed();
    });
  }
}
