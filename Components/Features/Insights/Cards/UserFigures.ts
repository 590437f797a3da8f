import type { AppImpl, UserProfile } from "@framework";
import type { OpenQueries } from "@ui/Binding/OpenQueries";

/** For texts that need the user's profile and the latest value of one tracked type. */
export class UserFigures {
  userProfile?: UserProfile;
  latest?: number;

  constructor(
    private readonly app: AppImpl,
    private readonly trackingType: "vo2_max" | "fit_age",
  ) {}

  follow(queries: OpenQueries, changed: () => void) {
    queries.follow(this.app.getUserManager().query(), ({ profileInfo }) => {
      // without an age there is nothing to compare with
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
