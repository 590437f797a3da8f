import type { DeviceRecord, SocialUserRecord } from "@framework";
import type { PresenterAndView } from "../Binding/Presenter";

/** The screens that belong to no feature: by the name of the route, what the screen is started with. */
export interface GenericScreens {
  KinetraSplashView: object;
  FeedbackView: { incidentType: string };
  KinetraLoginView: object;
  KinetraMigrationView: object;
  OneLastStepView: object;
  KinetraHomeView: object;
  KinetraTutorialView: { parentCategory?: string; startPage?: number; onExit?(page: number): void };
  BodyCompositionTutorialView: { shouldPopToBookmark: boolean };
  KinetraSocialProfileMeView: object;
  KinetraSocialProfileOtherView: { user: SocialUserRecord; opaqueId: string };
  KinetraSocialSearchView: object;
  KinetraSocialFriendsView: { friends?: SocialUserRecord[] };
  SocialOnboardingView: object;
  ShareView: object;
  KinetraProfileSettingsView: object;
  KinetraAppSettingsView: object;
  KinetraAutoPauseSettingsView: object;
  KinetraPlanningView: object;
  KinetraWorkoutsDetailView: object;
  KinetraWorkoutsView: object;
  KinetraWorkoutsDetailListView: object;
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
  KinetraAboutView: object;
  KinetraInformationView: object;
  KinetraLocationAutocompleteView: object;
  KinetraAccountView: object;
}

/** All screens. A feature adds its own from its folder: `declare module "@ui/Navigation/Screens"`. */
export interface Screens extends GenericScreens {
  DeviceSettingsView: {
    device: DeviceRecord;
    /** What only its family can be set to. */
    deviceSpecificSettings?: PresenterAndView | null;
    onDeviceUnpaired(): void;
  };
  TrackingManageGoalView: object;
}

export type RouteName = keyof Screens;

/** The routes of the screens that are started without parameters. */
export type PlainRouteName = {
  [Name in RouteName]: object extends Screens[Name] ? Name : never;
}[RouteName];

/** What follows the name of the route when a screen is started. */
export type StartParams<Name extends RouteName> = keyof Screens[Name] extends never
  ? []
  : object extends Screens[Name]
    ? [params?: Screens[Name]]
    : [params: Screens[Name]];
