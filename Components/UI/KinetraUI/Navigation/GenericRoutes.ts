/*
 * Maps each generic screen name to the code and settings needed to open it: how to get the
 * presenter and view classes, an analytics id, and options. Splash, migration and home are
 * imported statically and are there at once; the others are loaded when their functions are
 * called. The mapped type ties the keys to `GenericScreens`, so names and route types are checked
 * by the compiler. Screens are started by key, while the analytics id is a separate string that
 * may differ from it.
 */
import { KinetraHomePresenter } from "../Home/KinetraHomePresenter";
import { KinetraHomeView } from "../Home/KinetraHomeView";
import { KinetraMigrationPresenter } from "../Root/Migration/KinetraMigrationPresenter";
import { KinetraMigrationView } from "../Root/Migration/KinetraMigrationView";
import { KinetraSplashPresenter } from "./KinetraSplashPresenter";
import { KinetraSplashView } from "./KinetraSplashView";
import { type RouteEntry, screen } from "./RouteEntry";
import type { GenericScreens } from "./Screens";

/**
 * These functions wrap `import()` so that nothing loads until a route asks. Presenter and view ask
 * separately, but the module system evaluates a module once and hands the same one to later calls.
 * A load that fails rejects the promise of the route function that awaited it.
 */
const account = () => import("../Account/AccountScreensIndex");
/**
 * Serves most routes below, from settings to workouts. Its index is one module, so opening the
 * first of these screens loads what that index imports statically for the others too.
 */
const me = () => import("../Me/MeScreensIndex");
const onboarding = () => import("../Onboarding/OnboardingScreensIndex");
const sharing = () => import("../SocialShare/ShareScreensIndex");
const social = () => import("../Social/SocialScreensIndex");
/**
 * Names a view module directly instead of an index, because two routes share this view with
 * presenters from elsewhere.
 */
const tutorial = () => import("../Controls/Tutorials/KinetraTutorialView");
const vantaro = () => import("../Vantaro");

/** Routes of all screens that belong to no feature. */
export const GenericRoutes: { [Name in keyof GenericScreens]: RouteEntry<GenericScreens[Name]> } = {
  KinetraSplashView: screen({
    // Returns the class itself, not a promise. The navigator also draws this view directly while
    // its stack is empty, so the static import is needed there anyway.
    presenter: () => KinetraSplashPresenter,
    view: () => KinetraSplashView,
    analyticsId: "SplashScreen",
    options: { forceFullscreen: true },
  }),
  FeedbackView: screen({
    // An async function yields a promise of the class, so whoever calls a route's functions has to
    // await the result.
    presenter: async () => (await me()).FeedbackPresenter,
    view: async () => (await me()).FeedbackView,
    analyticsId: "Feedback",
  }),
  KinetraLoginView: screen({
    presenter: async () => (await account()).KinetraLoginPresenter,
    view: async () => (await account()).KinetraLoginView,
    analyticsId: "Login",
  }),
  KinetraMigrationView: screen({
    // Statically imported, so this screen can open without loading another module.
    presenter: () => KinetraMigrationPresenter,
    view: () => KinetraMigrationView,
    analyticsId: "Migration",
  }),
  OneLastStepView: screen({
    presenter: async () => (await account()).OneLastStepPresenter,
    view: async () => (await account()).OneLastStepView,
    analyticsId: "OneLastStep",
  }),
  KinetraHomeView: screen({
    // Also static. `forceFullscreen` is read by the navigator and passed to the screen's
    // container.
    presenter: () => KinetraHomePresenter,
    view: () => KinetraHomeView,
    analyticsId: "Home",
    options: { forceFullscreen: true },
  }),
  KinetraTutorialView: screen({
    // Presenter and view come from different modules, so this screen needs two loads before it can
    // appear.
    presenter: async () => (await vantaro()).FitScoreTutorialPresenter,
    view: async () => (await tutorial()).KinetraTutorialView,
    analyticsId: "FitScoreTutorial",
    options: { animationDisabled: true },
  }),
  BodyCompositionTutorialView: screen({
    // The same tutorial view as above with another presenter. The analytics ids differ, which
    // keeps the two tutorials apart in the statistics.
    presenter: async () => (await me()).BodyCompositionTutorialPresenter,
    view: async () => (await tutorial()).KinetraTutorialView,
    analyticsId: "BodyCompositionTutorial",
    options: { animationDisabled: true },
  }),
  KinetraSocialProfileMeView: screen({
    presenter: async () => (await social()).KinetraSocialProfileMePresenter,
    // This view also serves the route for other people's profiles, so a change to its props
    // affects both presenters.
    view: async () => (await social()).KinetraSocialProfileView,
    analyticsId: "SocialProfile",
  }),
  KinetraSocialProfileOtherView: screen({
    // Differs from the user's own profile in presenter and analytics id, not in the view.
    presenter: async () => (await social()).KinetraSocialProfileOtherPresenter,
    view: async () => (await social()).KinetraSocialProfileView,
    analyticsId: "SocialProfileOther",
  }),
  KinetraSocialSearchView: screen({
    presenter: async () => (await social()).KinetraSocialSearchPresenter,
    view: async () => (await social()).KinetraSocialSearchView,
    analyticsId: "SocialSearch",
  }),
  KinetraSocialFriendsView: screen({
    presenter: async () => (await social()).KinetraSocialFriendsPresenter,
    view: async () => (await social()).KinetraSocialFriendsView,
    analyticsId: "SocialFriends",
  }),
  SocialOnboardingView: screen({
    // The presenter's export has "Container" in its name and the view's does not, so one cannot be
    // derived from the other.
    presenter: async () => (await onboarding()).SocialOnboardingContainerPresenter,
    view: async () => (await onboarding()).SocialOnboardingView,
    analyticsId: "SocialOnboarding",
  }),
  ShareView: screen({
    presenter: async () => (await sharing()).SharePresenter,
    view: async () => (await sharing()).ShareView,
    analyticsId: "ShareActivity",
  }),
  KinetraProfileSettingsView: screen({
    presenter: async () => (await me()).KinetraProfileSettingsPresenter,
    view: async () => (await me()).KinetraProfileSettingsView,
    analyticsId: "ProfileSettings",
  }),
  KinetraAppSettingsView: screen({
    presenter: async () => (await me()).KinetraAppSettingsPresenter,
    view: async () => (await me()).KinetraAppSettingsView,
    analyticsId: "AppSettings",
  }),
  KinetraAutoPauseSettingsView: screen({
    presenter: async () => (await me()).KinetraAutoPauseSettingsPresenter,
    view: async () => (await me()).KinetraAutoPauseSettingsView,
    analyticsId: "AutoPauseSettings",
  }),
  KinetraPlanningView: screen({
    // The key, not the analytics id "Planning", is what a caller must pass to start the screen.
    presenter: async () => (await me()).KinetraPlanningPresenter,
    view: async () => (await me()).KinetraPlanningView,
    analyticsId: "Planning",
  }),
  KinetraWorkoutsDetailView: screen({
    // Shows a single workout. Its analytics id, "WorkoutsDetails", is easily confused with
    // "WorkoutsDetailList", which belongs to the list.
    presenter: async () => (await me()).KinetraWorkoutsDetailPresenter,
    view: async () => (await me()).KinetraWorkoutsDetailView,
    analyticsId: "WorkoutsDetails",
  }),
  KinetraWorkoutsView: screen({
    // The goals screen, whose presenter starts `KinetraWorkoutsDetailListView` by name when a goal
    // is chosen.
    presenter: async () => (await me()).KinetraWorkoutsPresenter,
    view: async () => (await me()).KinetraWorkoutsView,
    analyticsId: "Workouts",
  }),
  KinetraWorkoutsDetailListView: screen({
    // Expects the parameters that the goals screen sends: the catalogue, the goal's id, the
    // sport's string and a title.
    presenter: async () => (await me()).KinetraWorkoutsDetailListPresenter,
    view: async () => (await me()).KinetraWorkoutsDetailListView,
    analyticsId: "WorkoutsDetailList",
  }),
  KinetraHeartRateZonesSettingsView: screen({
    presenter: async () => (await me()).KinetraHeartRateZonesSettingsPresenter,
    view: async () => (await me()).KinetraHeartRateZonesSettingsView,
    analyticsId: "HeartRateZonesSettings",
  }),
  KinetraLogWeightView: screen({
    // Has no shared loader: presenter and view are imported from their own modules, so opening
    // this screen does not pull in the index of a whole group.
    presenter: async () => (await import("../LogWeight/KinetraLogWeightPresenter")).KinetraLogWeightPresenter,
    view: async () => (await import("../LogWeight/KinetraLogWeightView")).KinetraLogWeightView,
    analyticsId: "LogWeight",
  }),
  KinetraConnectedAppsView: screen({
    presenter: async () => (await me()).KinetraConnectedAppsPresenter,
    view: async () => (await me()).KinetraConnectedAppsView,
    analyticsId: "ConnectedApps",
  }),
  KinetraFitScoreRecommendationView: screen({
    // Both classes come from one module here, unlike the tutorial that takes its presenter from
    // the same place.
    presenter: async () => (await vantaro()).KinetraFitScoreRecommendationPresenter,
    view: async () => (await vantaro()).KinetraFitScoreRecommendationView,
    analyticsId: "FitScoreRecommendation",
  }),
  KinetraTrailsView: screen({
    presenter: async () => (await me()).KinetraTrailsPresenter,
    view: async () => (await me()).KinetraTrailsView,
    analyticsId: "Trails",
  }),
  KinetraDevOptionsView: screen({
    // Comes with the account screens, so it loads together with login and not with the other
    // settings.
    presenter: async () => (await account()).KinetraDevOptionsPresenter,
    view: async () => (await account()).KinetraDevOptionsView,
    analyticsId: "DevOptions",
  }),
  KinetraForgotPasswordView: screen({
    presenter: async () => (await account()).KinetraForgotPasswordPresenter,
    view: async () => (await account()).KinetraForgotPasswordView,
    analyticsId: "ForgotPassword",
  }),
  KinetraCreateAccountView: screen({
    presenter: async () => (await account()).KinetraCreateAccountPresenter,
    view: async () => (await account()).KinetraCreateAccountView,
    analyticsId: "CreateAccount",
  }),
  DataUsageView: screen({
    presenter: async () => (await me()).DataUsagePresenter,
    view: async () => (await me()).DataUsageView,
    analyticsId: "DataUsage",
  }),
  OpenSourceView: screen({
    presenter: async () => (await me()).OpenSourcePresenter,
    view: async () => (await me()).OpenSourceView,
    analyticsId: "OpenSource",
  }),
  FeatureConfigView: screen({
    presenter: async () => (await me()).FeatureConfigPresenter,
    view: async () => (await me()).FeatureConfigView,
    analyticsId: "FeatureConfig",
  }),
  KinetraChangeEmailView: screen({
    // Changing the email or password is loaded with the `me` group, although creating an account
    // and recovering a password belong to `account`.
    presenter: async () => (await me()).KinetraChangeEmailPresenter,
    view: async () => (await me()).KinetraChangeEmailView,
    analyticsId: "ChangeEmail",
  }),
  KinetraChangePasswordView: screen({
    presenter: async () => (await me()).KinetraChangePasswordPresenter,
    view: async () => (await me()).KinetraChangePasswordView,
    analyticsId: "ChangePassword",
  }),
  ReportProblemView: screen({
    presenter: async () => (await me()).ReportProblemPresenter,
    view: async () => (await me()).ReportProblemView,
    analyticsId: "ReportProblem",
  }),
  KinetraAboutView: screen({
    presenter: async () => (await me()).KinetraAboutPresenter,
    view: async () => (await me()).KinetraAboutView,
    analyticsId: "About",
  }),
  KinetraInformationView: screen({
    presenter: async () => (await me()).KinetraInformationPresenter,
    view: async () => (await me()).KinetraInformationView,
    analyticsId: "Information",
  }),
  KinetraLocationAutocompleteView: screen({
    presenter: async () => (await me()).KinetraLocationAutocompletePresenter,
    view: async () => (await me()).KinetraLocationAutocompleteView,
    analyticsId: "LocationAutocomplete",
  }),
  KinetraAccountView: screen({
    // Despite its name, this screen also comes from `me` and not from the `account` loader.
    presenter: async () => (await me()).KinetraAccountPresenter,
    view: async () => (await me()).KinetraAccountView,
    analyticsId: "Account",
  }),
};
