/*
 * Ties the name of each route to the parameters its screen is started with, purely as types, so
 * nothing here exists at run time. RouteName is taken from the keys, and the route table and the
 * screen stack are typed by it. The conditional types at the end sort the routes by whether a
 * plain `object` would satisfy their parameters, which decides if a start call must, may or cannot
 * pass an argument.
 */
import type { ActivityRecord, DeviceRecord, LocationListener, SocialUserRecord } from "@framework";
import type { PresenterAndView } from "../Binding/Presenter";
import type { InformationSection } from "../Me/Information/KinetraInformationView";
import type { WorkoutListParams } from "../Me/Workouts/KinetraWorkoutsDetailListPresenter";
import type { WorkoutParams } from "../Me/Workouts/KinetraWorkoutsDetailPresenter";

/** The parameters of each screen that belongs to no feature, by name of its route. */
export interface GenericScreens {
  /**
   * `object` has no known keys, so StartParams yields an empty argument list for such a screen.
   */
  KinetraSplashView: object;
  FeedbackView: { incidentType: string };
  KinetraLoginView: object;
  KinetraMigrationView: object;
  OneLastStepView: object;
  KinetraHomeView: object;
  /**
   * With optional fields alone, the argument may be left out, but what is passed is still checked.
   */
  KinetraTutorialView: { parentCategory?: string; startPage?: number; onExit?(page: number): void };
  BodyCompositionTutorialView: { shouldPopToBookmark: boolean };
  KinetraSocialProfileMeView: object;
  KinetraSocialProfileOtherView: { user: SocialUserRecord; opaqueId: string };
  KinetraSocialSearchView: object;
  KinetraSocialFriendsView: { friends?: SocialUserRecord[] };
  SocialOnboardingView: object;
  ShareView: { activityRecord: ActivityRecord; rankingCTA?: number };
  KinetraProfileSettingsView: { colorIndex?: number };
  KinetraAppSettingsView: object;
  KinetraAutoPauseSettingsView: object;
  KinetraPlanningView: object;
  KinetraWorkoutsDetailView: WorkoutParams;
  KinetraWorkoutsView: object;
  KinetraWorkoutsDetailListView: WorkoutListParams;
  KinetraHeartRateZonesSettingsView: object;
  KinetraLogWeightView: object;
  KinetraConnectedAppsView: { onBack?(): void };
  KinetraFitScoreRecommendationView: object;
  KinetraTrailsView: object;
  KinetraDevOptionsView: object;
  KinetraForgotPasswordView: object;
  KinetraCreateAccountView: object;
  DataUsageView: object;
  OpenSourceView: object;
  FeatureConfigView: object;
  KinetraChangeEmailView: object;
  KinetraChangePasswordView: object;
  ReportProblemView: object;
  KinetraAboutView: { colorIndex?: number };
  KinetraInformationView: { title: string; text: InformationSection[]; largeData: boolean };
  KinetraLocationAutocompleteView: { locationChangedCallback: LocationListener };
  KinetraAccountView: object;
}

/** The parameters of all screens. Features add theirs with `declare module "@ui/Navigation/Screens"`. */
export interface Screens extends GenericScreens {
  DeviceSettingsView: {
    device: DeviceRecord;
    /** Settings that only devices of this family have. */
    deviceSpecificSettings?: PresenterAndView | null;
    /**
     * Required, so this screen cannot be started without its parameters and is no PlainRouteName.
     */
    onDeviceUnpaired(): void;
  };
  TrackingManageGoalView: object;
}

export type RouteName = keyof Screens;

/** Routes that need no parameters. */
export type PlainRouteName = {
  /**
   * KinetraAboutView keeps its name because `colorIndex` is optional, while ShareView needs an
   * `activityRecord`, becomes never and so drops out of the union.
   */
  [Name in RouteName]: object extends Screens[Name] ? Name : never;
}[RouteName];

/** The arguments after the route's name when a screen is started. */
export type StartParams<Name extends RouteName> = keyof Screens[Name] extends never
  ? []
  : object extends Screens[Name]
    ? [params?: Screens[Name]]
    : [params: Screens[Name]];
