import { type AppImpl, newKinetraTrailDocument } from "@framework";
import { findActivityFeature } from "@ui/ActivityFeature";
import type { PlainRouteName, RouteName, Screens } from "@ui/Navigation/Screens";
import {
  insightOf,
  newestActivity,
  newestDay,
  ownFriends,
  pairedDevice,
  trailOnWatch,
  ultimateRoundOf,
  workoutCatalogue,
} from "./records";

/*
 * What each screen is started with when `/tests/screens/` shows it and `npm run bench screens` measures it.
 * `/tests/screens/phone.html?screen=SomeDetailsView&platform=ios&language=de&permissions=granted` is that screen alone.
 *
 * "PageView" takes the number of a sport as well: `&sport=15` is a ski day.
 * "InsightDetailView" takes what is tracked, or the type of an insight: `&trend=weight`, `&trend=golf_gir`.
 *
 * A new screen that is started without parameters needs nothing here.
 * Any other one needs a line: the name of its route, and its parameters as a person of the sample account would
 * bring them. Live records come from the running app, see `records.ts`:
 *
 *   SomeDetailsView: async (app) => ({ activity: await newestActivity(app) }),
 */
type Sample<Name extends RouteName> = (app: AppImpl) => Screens[Name] | Promise<Screens[Name]>;

export const samples: { [Name in Exclude<RouteName, PlainRouteName>]: Sample<Name> } & {
  [Name in PlainRouteName]?: Sample<Name>;
} = {
  PageView: async (app) => {
    const sport = Number(new URLSearchParams(location.search).get("sport"));
    const activityRecord = await newestActivity(app, sport);
    const { name, lightIcon } = findActivityFeature(app, activityRecord.activity_type_id_hx)!.getAssets();
    return { activityRecord, title: name, iconAsset: lightIcon };
  },
  ShareView: async (app) => {
    const given = new URLSearchParams(location.search);
    const activityRecord = await newestActivity(app, Number(given.get("sport")));
    return { activityRecord, rankingCTA: given.has("place") ? Number(given.get("place")) : undefined };
  },
  KinetraLocationAutocompleteView: () => ({
    locationChangedCallback: { onLocationChanged() {}, onLocationChangeError() {} },
  }),
  KinetraInformationView: () => ({
    title: "Your data",
    text: [
      { heading: "Watches", body: [{ text: "Read the " }, { text: "terms", url: "http://terms.invalid" }] },
    ],
    largeData: false,
  }),
  FeedbackView: () => ({ incidentType: "problem" }),
  BodyCompositionTutorialView: () => ({ shouldPopToBookmark: false }),
  DevicePairContainerView: () => ({ addDeviceCallback: { success() {}, cancelled() {} } }),
  DeviceHintsView: async (app) => {
    const device = await pairedDevice(app);
    return { deviceType: device.type, tipsType: "reconnect", device };
  },
  WristPlacementView: async (app) => ({ device: await pairedDevice(app), onValueChanged() {} }),
  DeviceSettingsView: async (app) => ({ device: await pairedDevice(app), onDeviceUnpaired() {} }),
  KinetraSocialFriendsView: async (app) => ({ friends: await ownFriends(app) }),
  KinetraSocialProfileOtherView: () => ({
    user: { nickname: "Sam", links: { friend_request: "/7" } },
    opaqueId: "",
  }),
  DailySummaryDetailView: async (app) => ({ doc: await newestDay(app) }),
  TrailsDetailView: async (app) => {
    const trail = await trailOnWatch(app);
    const { name, lightIcon } = findActivityFeature(app, trail.activity_type_id_hx)!.getAssets();
    return { document: newKinetraTrailDocument(trail, { onWatch: true }), title: name, iconAsset: lightIcon };
  },
  KinetraWorkoutsDetailListView: async (app) => ({
    workouts: await workoutCatalogue(app),
    type: "INTERVAL_PATTERN_GOAL_SPEED",
    activityType: "16769",
    title: "Speed",
  }),
  KinetraWorkoutsDetailView: () => ({
    workoutsDetail: { id: "506", title: "400 metre repeats", description: "Ten laps of the track" },
    screenTitle: "Power",
  }),
  UltimateRoundView: async (app) => ({ ultimateRound: await ultimateRoundOf(app) }),
  InsightDetailView: async (app) => {
    const trend = new URLSearchParams(location.search).get("trend") ?? "steps_sum";
    return { insight: await insightOf(app, trend) };
  },
};
