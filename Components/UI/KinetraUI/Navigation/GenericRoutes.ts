import { KinetraHomePresenter } from "../Home/KinetraHomePresenter";
import { KinetraHomeView } from "../Home/KinetraHomeView";
import { KinetraMigrationPresenter } from "../Root/Migration/KinetraMigrationPresenter";
import { KinetraMigrationView } from "../Root/Migration/KinetraMigrationView";
import { KinetraSplashPresenter } from "./KinetraSplashPresenter";
import { KinetraSplashView } from "./KinetraSplashView";
import type { RouteTable } from "./RouteEntry";

/** For screens that are still to be built. */
const unfinished = {
  presenter: () => KinetraSplashPresenter,
  view: async () => (await import("./UnfinishedView")).UnfinishedView,
};

/** The screens that belong to no feature. */
export const GenericRoutes: RouteTable = {
  KinetraSplashView: {
    presenter: () => KinetraSplashPresenter,
    view: () => KinetraSplashView,
    analyticsId: "SplashScreen",
    options: { forceFullscreen: true },
  },
  FeedbackView: { ...unfinished, analyticsId: "Feedback" },
  KinetraLoginView: {
    presenter: async () => (await import("../Onboarding/AccountScreensIndex")).KinetraLoginPresenter,
    view: async () => (await import("../Onboarding/AccountScreensIndex")).KinetraLoginView,
    analyticsId: "Login",
  },
  KinetraMigrationView: {
    presenter: () => KinetraMigrationPresenter,
    view: () => KinetraMigrationView,
    analyticsId: "Migration",
  },
  OneLastStepView: {
    presenter: async () => (await import("../Onboarding/AccountScreensIndex")).OneLastStepPresenter,
    view: async () => (await import("../Onboarding/AccountScreensIndex")).OneLastStepView,
    analyticsId: "OneLastStep",
  },
  KinetraHomeView: {
    presenter: () => KinetraHomePresenter,
    view: () => KinetraHomeView,
    analyticsId: "Home",
    options: { forceFullscreen: true },
  },
  KinetraTutorialView: {
    ...unfinished,
    analyticsId: "FitScoreTutorial",
    options: { animationDisabled: true },
  },
  BodyCompositionTutorialView: {
    ...unfinished,
    analyticsId: "BodyCompositionTutorial",
    options: { animationDisabled: true },
  },
  KinetraSocialProfileMeView: { ...unfinished, analyticsId: "SocialProfile" },
  KinetraSocialProfileOtherView: { ...unfinished, analyticsId: "SocialProfileOther" },
  KinetraSocialSearchView: { ...unfinished, analyticsId: "SocialSearch" },
  KinetraSocialFriendsView: { ...unfinished, analyticsId: "SocialFriends" },
  SocialOnboardingView: { ...unfinished, analyticsId: "SocialOnboarding" },
  ShareView: { ...unfinished, analyticsId: "ShareActivity" },
  KinetraProfileSettingsView: { ...unfinished, analyticsId: "ProfileSettings" },
  KinetraAppSettingsView: { ...unfinished, analyticsId: "AppSettings" },
  KinetraAutoPauseSettingsView: { ...unfinished, analyticsId: "AutoPauseSettings" },
  KinetraPlanningView: { ...unfinished, analyticsId: "Planning" },
  KinetraWorkoutsDetailView: { ...unfinished, analyticsId: "WorkoutsDetails" },
  KinetraWorkoutsView: { ...unfinished, analyticsId: "Workouts" },
  KinetraWorkoutsDetailListView: { ...unfinished, analyticsId: "WorkoutsDetailList" },
  KinetraHeartRateZonesSettingsView: { ...unfinished, analyticsId: "HeartRateZonesSettings" },
  KinetraLogWeightView: { ...unfinished, analyticsId: "LogWeight" },
  KinetraConnectedAppsView: { ...unfinished, analyticsId: "ConnectedApps" },
  KinetraFitScoreRecommendationView: { ...unfinished, analyticsId: "FitScoreRecommendation" },
  KinetraTrailsView: { ...unfinished, analyticsId: "Trails" },
  KinetraDevOptionsView: { ...unfinished, analyticsId: "DevOptions" },
  KinetraForgotPasswordView: { ...unfinished, analyticsId: "ForgotPassword" },
  KinetraCreateAccountView: { ...unfinished, analyticsId: "CreateAccount" },
  DataUsageView: { ...unfinished, analyticsId: "DataUsage" },
  OpenSourceView: { ...unfinished, analyticsId: "OpenSource" },
  FeatureConfigView: { ...unfinished, analyticsId: "FeatureConfig" },
  KinetraChangeEmailView: { ...unfinished, analyticsId: "ChangeEmail" },
  KinetraChangePasswordView: { ...unfinished, analyticsId: "ChangePassword" },
  ReportProblemView: { ...unfinished, analyticsId: "ReportProblem" },
  KinetraAboutView: { ...unfinished, analyticsId: "About" },
  KinetraInformationView: { ...unfinished, analyticsId: "Information" },
  KinetraLocationAutocompleteView: { ...unfinished, analyticsId: "LocationAutocomplete" },
  KinetraAccountView: { ...unfinished, analyticsId: "Account" },
};
