/*
 * Gathers the user's name, place, number of friends and number of activities from three managers
 * and shows them on the shared profile view. Each query fills its own fields and presents again,
 * so the page builds up in whatever order the answers arrive. Once the queries are followed, the
 * managers are asked to fetch or sync.
 */
import { substituteKeys } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import type { KinetraSocialProfileProps } from "./KinetraSocialProfileView";

/**
 * Stands for the number of friends until it is known; a known 0 is shown as "0".
 */
const UNKNOWN = "--";

/** The user's own profile, as others see it. */
export class KinetraSocialProfileMePresenter extends BasePresenter<KinetraSocialProfileProps> {
  static override readonly missingApp = "KinetraSocialProfileMePresenterApp parameter is required!";
  private fullname = "";
  private location = "";
  private opaqueId = "";
  private friends: number | undefined;
  private activities = 0;

  presentedData(): KinetraSocialProfileProps {
    const { fullname, location, opaqueId, friends, activities } = this;
    const localizer = this.app.getLocalizer();
    return {
      fullname,
      location,
      opaqueId,
      numberOfFriends: String(friends ?? UNKNOWN),
      friendsText: localizer.getNounForm(friends ?? 0, "friend"),
      numberOfActivities: String(activities),
      activitiesText: localizer.getNounForm(activities, "activity"),
      // The search page lists the user's friends as long as no text is entered.
      onPressFriends: () => getUi(this.app).startScreen("KinetraSocialSearchView"),
      onBack: () => getUi(this.app).exitScreen(),
    };
  }

  protected override onBound() {
    const { app } = this;
    const users = app.getUserManager();
    const social = app.getSocialManager();
    const activities = app.getActivityManager();
    this.queries.follow(users.query(), ({ profileInfo: { content } }) => {
      if (!content) return;
      const { first_name = "", last_name = "", opaque_id = "", home_location } = content;
      const names = { firstname: first_name, lastname: last_name };
      // trim() removes a space left at either end when one of the two names is empty.
      this.fullname = substituteKeys(app.strings().fullname, names).trim();
      this.opaqueId = opaque_id;
      this.location = social.getLocationString(home_location);
      this.present();
    });
    users.self();
    this.queries.follow(social.queryFriends(), ({ status, response }) => {
      // Results that are unfinished or failed leave the last known number in place.
      if (status !== "idle" || !response) return;
      this.friends = response.length;
      this.present();
    });
    // Tracking activities are left out, so they don't add to the number shown.
    const sports = activities.queryActivities({}, {}, { excludeTrackingActivities: true });
    this.queries.follow(sports, (stored) => {
      this.activities = stored.length;
      this.present();
    });
    this.queries.followNetwork(() => social.sync());
    activities.sync();
    void social.sync();
  }
}
