import { KinetraHomePresenter } from "../Home/KinetraHomePresenter";
import { KinetraHomeView } from "../Home/KinetraHomeView";
import { KinetraMigrationPresenter } from "../Root/Migration/KinetraMigrationPresenter";
import { KinetraMigrationView } from "../Root/Migration/KinetraMigrationView";
import { KinetraSplashPresenter } from "./KinetraSplashPresenter";
import { KinetraSplashView } from "./KinetraSplashView";
import { type RouteEntry, screen } from "./RouteEntry";
import type { GenericScreens } from "./Screens";

/** Routes of all screens that belong to no feature. */
export const GenericRoutes: { [Name in keyof GenericScreens]: RouteEntry<GenericScreens[Name]> } = {
  KinetraSplashView: screen({
    presenter: () => KinetraSplashPresenter,
    view: () => KinetraSplashView,
    analyticsId: "SplashScreen",
    options: { forceFullscreen: true },
  }),
  FeedbackView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).FeedbackPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).FeedbackView,
    analyticsId: "Feedback",
  }),
  KinetraLoginView: screen({
    presenter: async () => (await import("../Account/AccountScreensIndex")).KinetraLoginPresenter,
    view: async () => (await import("../Account/AccountScreensIndex")).KinetraLoginView,
    analyticsId: "Login",
  }),
  KinetraMigrationView: screen({
    presenter: () => KinetraMigrationPresenter,
    view: () => KinetraMigrationView,
    analyticsId: "Migration",
  }),
  OneLastStepView: screen({
    presenter: async () => (await import("../Account/AccountScreensIndex")).OneLastStepPresenter,
    view: async () => (await import("../Account/AccountScreensIndex")).OneLastStepView,
    analyticsId: "OneLastStep",
  }),
  KinetraHomeView: screen({
    presenter: () => KinetraHomePresenter,
    view: () => KinetraHomeView,
    analyticsId: "Home",
    options: { forceFullscreen: true },
  }),
  KinetraTutorialView: screen({
    presenter: async () => (await import("../Vantaro")).FitScoreTutorialPresenter,
    view: async () => (await import("../Controls/Tutorials/KinetraTutorialView")).KinetraTutorialView,
    analyticsId: "FitScoreTutorial",
    options: { animationDisabled: true },
  }),
  BodyCompositionTutorialView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).BodyCompositionTutorialPresenter,
    view: async () => (await import("../Controls/Tutorials/KinetraTutorialView")).KinetraTutorialView,
    analyticsId: "BodyCompositionTutorial",
    options: { animationDisabled: true },
  }),
  KinetraSocialProfileMeView: screen({
    presenter: async () => (await import("../Social/SocialScreensIndex")).KinetraSocialProfileMePresenter,
    view: async () => (await import("../Social/SocialScreensIndex")).KinetraSocialProfileView,
    analyticsId: "SocialProfile",
  }),
  KinetraSocialProfileOtherView: screen({
    presenter: async () => (await import("../Social/SocialScreensIndex")).KinetraSocialProfileOtherPresenter,
    view: async () => (await import("../Social/SocialScreensIndex")).KinetraSocialProfileView,
    analyticsId: "SocialProfileOther",
  }),
  KinetraSocialSearchView: screen({
    presenter: async () => (await import("../Social/SocialScreensIndex")).KinetraSocialSearchPresenter,
    view: async () => (await import("../Social/SocialScreensIndex")).KinetraSocialSearchView,
    analyticsId: "SocialSearch",
  }),
  KinetraSocialFriendsView: screen({
    presenter: async () => (await import("../Social/SocialScreensIndex")).KinetraSocialFriendsPresenter,
    view: async () => (await import("../Social/SocialScreensIndex")).KinetraSocialFriendsView,
    analyticsId: "SocialFriends",
  }),
  SocialOnboardingView: screen({
    presenter: async () =>
      (await import("../Onboarding/OnboardingScreensIndex")).SocialOnboardingContainerPresenter,
    view: async () => (await import("../Onboarding/OnboardingScreensIndex")).SocialOnboardingView,
    analyticsId: "SocialOnboarding",
  }),
  ShareView: screen({
    presenter: async () => (await import("../SocialShare/ShareScreensIndex")).SharePresenter,
    view: async () => (await import("../SocialShare/ShareScreensIndex")).ShareView,
    analyticsId: "ShareActivity",
  }),
  KinetraProfileSettingsView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraProfileSettingsPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraProfileSettingsView,
    analyticsId: "ProfileSettings",
  }),
  KinetraAppSettingsView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraAppSettingsPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraAppSettingsView,
    analyticsId: "AppSettings",
  }),
  KinetraAutoPauseSettingsView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraAutoPauseSettingsPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraAutoPauseSettingsView,
    analyticsId: "AutoPauseSettings",
  }),
  KinetraPlanningView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraPlanningPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraPlanningView,
    analyticsId: "Planning",
  }),
  KinetraWorkoutsDetailView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraWorkoutsDetailPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraWorkoutsDetailView,
    analyticsId: "WorkoutsDetails",
  }),
  KinetraWorkoutsView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraWorkoutsPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraWorkoutsView,
    analyticsId: "Workouts",
  }),
  KinetraWorkoutsDetailListView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraWorkoutsDetailListPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraWorkoutsDetailListView,
    analyticsId: "WorkoutsDetailList",
  }),
  KinetraHeartRateZonesSettingsView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraHeartRateZonesSettingsPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraHeartRateZonesSettingsView,
    analyticsId: "HeartRateZonesSettings",
  }),
  KinetraLogWeightView: screen({
    presenter: async () => (await import("../LogWeight/KinetraLogWeightPresenter")).KinetraLogWeightPresenter,
    view: async () => (await import("../LogWeight/KinetraLogWeightView")).KinetraLogWeightView,
    analyticsId: "LogWeight",
  }),
  KinetraConnectedAppsView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraConnectedAppsPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraConnectedAppsView,
    analyticsId: "ConnectedApps",
  }),
  KinetraFitScoreRecommendationView: screen({
    presenter: async () => (await import("../Vantaro")).KinetraFitScoreRecommendationPresenter,
    view: async () => (await import("../Vantaro")).KinetraFitScoreRecommendationView,
    analyticsId: "FitScoreRecommendation",
  }),
  KinetraTrailsView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraTrailsPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraTrailsView,
    analyticsId: "Trails",
  }),
  KinetraDevOptionsView: screen({
    presenter: async () => (await import("../Account/AccountScreensIndex")).KinetraDevOptionsPresenter,
    view: async () => (await import("../Account/AccountScreensIndex")).KinetraDevOptionsView,
    analyticsId: "DevOptions",
  }),
  KinetraForgotPasswordView: screen({
    presenter: async () => (await import("../Account/AccountScreensIndex")).KinetraForgotPasswordPresenter,
    view: async () => (await import("../Account/AccountScreensIndex")).KinetraForgotPasswordView,
    analyticsId: "ForgotPassword",
  }),
  KinetraCreateAccountView: screen({
    presenter: async () => (await import("../Account/AccountScreensIndex")).KinetraCreateAccountPresenter,
    view: async () => (await import("../Account/AccountScreensIndex")).KinetraCreateAccountView,
    analyticsId: "CreateAccount",
  }),
  DataUsageView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).DataUsagePresenter,
    view: async () => (await import("../Me/MeScreensIndex")).DataUsageView,
    analyticsId: "DataUsage",
  }),
  OpenSourceView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).OpenSourcePresenter,
    view: async () => (await import("../Me/MeScreensIndex")).OpenSourceView,
    analyticsId: "OpenSource",
  }),
  FeatureConfigView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).FeatureConfigPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).FeatureConfigView,
    analyticsId: "FeatureConfig",
  }),
  KinetraChangeEmailView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraChangeEmailPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraChangeEmailView,
    analyticsId: "ChangeEmail",
  }),
  KinetraChangePasswordView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraChangePasswordPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraChangePasswordView,
    analyticsId: "ChangePassword",
  }),
  ReportProblemView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).ReportProblemPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).ReportProblemView,
    analyticsId: "ReportProblem",
  }),
  KinetraAboutView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraAboutPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraAboutView,
    analyticsId: "About",
  }),
  KinetraInformationView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraInformationPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraInformationView,
    analyticsId: "Information",
  }),
  KinetraLocationAutocompleteView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraLocationAutocompletePresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraLocationAutocompleteView,
    analyticsId: "LocationAutocomplete",
  }),
  KinetraAccountView: screen({
    presenter: async () => (await import("../Me/MeScreensIndex")).KinetraAccountPresenter,
    view: async () => (await import("../Me/MeScreensIndex")).KinetraAccountView,
    analyticsId: "Account",
  }),
};
