/*
 * Holds the texts, content and reactions for each kind of suggestion, as data that the feature
 * reads. For a tap, an entry names a screen or brings an open function, or has neither if the card
 * only informs. Content that depends on the app, such as its platform or a footer, is given as a
 * function, so that it is worked out when a card is built and not when the module is loaded.
 */
import { PICTURES } from "@features/Activities/Common/EmptyLine/EmptyActivitiesLineView";
import { scenes } from "@features/Devices/Common/Drawing/scenes";
import {
  type AppImpl,
  type AssistiveCard,
  LinkProvider,
  type PromptKind,
  StoreManagerKeys,
  type StringTable,
  type SuggestionKind,
  setCardShown,
} from "@framework";
import { type AssistiveCardData, imageView } from "@ui/Assistive";
import { StarsRatingView } from "@ui/Controls/Toggles/StarsRatingView";
import { getUi } from "@ui/getUi";
import type { GenericScreens, PlainRouteName } from "@ui/Navigation/Screens";
import { graphic_findfriends } from "@ui/Social/findFriendsPicture";
import { improvementFooter } from "./improvementFooter";
import { suggestionPictures as pictures } from "./suggestionPictures";

/**
 * The members left out are filled in by the feature for each card.
 */
type Content = Omit<AssistiveCardData, "title" | "text" | "onCardDismissed">;

export type Suggestion = {
  /**
   * A key, not the text itself: it is looked up in the app's strings when the card is built.
   */
  title: keyof StringTable;
  text: keyof StringTable;
  content: Content | ((app: AppImpl) => Content);
  /**
   * NoIcon if left out.
   */
  layout?: "NoIcon" | "TextBlockNoIcon";
  /** The screen that a tap opens. */
  screen?: PlainRouteName & keyof GenericScreens;
  /** The card disappears for good once its screen has been opened. */
  isDoneWhenOpened?: boolean;
  /** Used in place of `screen`. Returns false if nothing was opened. */
  open?(app: AppImpl, card: AssistiveCard): boolean;
  /** Used in place of the usual list of dismissed cards. */
  dismiss?(app: AppImpl): void;
};

/**
 * The value is 0 for each event; what tells them apart is the category, action and label.
 */
function trackTap(app: AppImpl, category: string, action: string, label: string) {
  app.getAnalytics().trackEventDetails(category, action, { label, value: 0 });
}

/**
 * The platform is part of the key, so PICTURES needs a Connect picture for each platform that
 * getPlatform can return.
 */
const ofHealthStore = (app: AppImpl) => ({ image: PICTURES[`${app.getPlatform()}Connect`] });

function openWeight(app: AppImpl) {
  const insight = app.getInsights().getInsightForTrackingType("weight");
  // Leaves before the card is marked as done, so it stays if there is no weight insight to open.
  if (!insight) return false;
  // Done by hand, because isDoneWhenOpened has an effect only together with screen. This entry
  // needs open instead, to pass the insight along.
  setCardShown(app, "intro-mass-ah-gf", false);
  getUi(app).startScreen("InsightDetailView", { insight });
  return true;
}

function openTutorial(app: AppImpl, { page }: AssistiveCard) {
  trackTap(app, "Latest", "Enter", "FitAgeWelcomeCard");
  getUi(app).startScreen("KinetraTutorialView", {
    parentCategory: "Latest",
    startPage: page,
    // Stores the page handed over on leaving, so that the tutorial can go on from there. The write
    // is not awaited.
    onExit: (next) => void app.getStoreManager().setItem(StoreManagerKeys.FitScoreTutorialPage, next),
  });
  return true;
}

/**
 * Partial, because some prompt kinds, such as bluetooth-off, have no suggestion, so a lookup may
 * give undefined. The satisfies clause at the end still demands an entry for each SuggestionKind.
 */
export const suggestions: Partial<Record<PromptKind, Suggestion>> = {
  "welcome-migrated": {
    title: "assistive_card_welcome_migrated_title",
    text: "assistive_card_welcome_migrated_text",
    content: { image: pictures.graphic_welcome1 },
  },
  "welcome-manual": {
    title: "assistive_card_welcome_manual_title",
    text: "assistive_card_welcome_migrated_text",
    content: { image: pictures.graphic_welcome2 },
  },
  "welcome-fairlo": {
    title: "assistive_card_welcome_fairlo_title",
    text: "assistive_card_welcome_fairlo_text",
    content: { image: scenes.golfApp },
  },
  feedback: {
    title: "assistive_card_rating_title",
    text: "assistive_card_rating_description",
    content: (app) =>
      imageView(StarsRatingView, {
        // Choosing stars on the card passes their number on, without a screen being opened.
        ratingCallback: (stars) => app.getFeedbackManager().ratingReceived(stars),
      }),
    // A tap on the card itself carries no number of stars, so ratingReceived is called without
    // one. It returns true, as the tap was handled.
    open(app) {
      app.getFeedbackManager().ratingReceived();
      return true;
    },
    // Adds one to a count of dismissals, in place of the usual entry for a dismissed card.
    dismiss: (app) => void app.getFeedbackManager().increaseDismissFeedbackCardCount(1),
  },
  "let-us-help": {
    title: "assistive_card__let_us_help_title",
    text: "assistive_card__let_us_help_description",
    content: { image: pictures.graphic_error_B01a },
    // The support page is a website and not a screen of the app, so this entry needs open.
    open(app) {
      trackTap(app, "HelpUsImprove", "Enter", "Card");
      LinkProvider.openURL(LinkProvider.getCustomerCareSupportWebsite(app.getLocalizer().getLocales()));
      return true;
    },
    // Resets the failure count in place of the usual entry for a dismissed card, and tracks the
    // dismissal under the same category as the tap.
    dismiss(app) {
      app.getFeedbackManager().clearFailureCount();
      trackTap(app, "HelpUsImprove", "Dismissed", "Card");
    },
  },
  "intro-mass-ah-gf": {
    title: "assistive_card__apple_health_or_google_fit_importing_weight_title",
    text: "assistive_card__connected_apps_importing_weight_description",
    content: ofHealthStore,
    open: openWeight,
  },
  "get-started-ah-gf": {
    title: "assistive_card__apple_health_or_google_fit_get_started_title",
    text: "assistive_card__apple_health_or_google_fit_get_started_description",
    content: ofHealthStore,
    screen: "KinetraConnectedAppsView",
  },
  "auto-pauses": {
    title: "assistive_card_auto_pauses_title",
    text: "assistive_card_auto_pauses_text",
    content: { image: pictures.graphic_movingtime },
    screen: "KinetraAutoPauseSettingsView",
    isDoneWhenOpened: true,
  },
  "help-us-improve": {
    title: "assistive_card_help_us_improve_title",
    text: "assistive_card_help_us_improve_text",
    // The footer is spread last, so a member that it shares with the object here would be taken
    // from the footer.
    content: (app) => ({ image: pictures.graphic_helpusimprove, ...improvementFooter(app) }),
    screen: "KinetraAppSettingsView",
    isDoneWhenOpened: true,
    // Runs after a tap as well, since isDoneWhenOpened dismisses the card through this same
    // function.
    dismiss: (app) => app.getLatestManager().dismissHelpUsImproveCard(),
  },
  "statistics-and-rankings": {
    title: "assistive_card_statistics_and_rankings_title",
    text: "assistive_card_statistics_and_rankings_text",
    content: { image: pictures.graphic_cohorts_card },
    screen: "KinetraAppSettingsView",
    isDoneWhenOpened: true,
  },
  "intro-social": {
    title: "social__social_introduction_card_title",
    text: "social__social_introduction_card_description",
    content: { image: graphic_findfriends },
    layout: "TextBlockNoIcon",
    screen: "SocialOnboardingView",
  },
  "search-social": {
    title: "social__social_search_card_title",
    text: "social__social_search_card_description",
    content: { image: graphic_findfriends },
    layout: "TextBlockNoIcon",
    screen: "KinetraSocialSearchView",
    isDoneWhenOpened: true,
  },
  "fit-score-tutorial": {
    title: "fit_score_tutorial_card__title",
    text: "fit_score_tutorial_card__text",
    content: { image: pictures.graphic_vantaro_intro_noband },
    open: openTutorial,
  },
} satisfies Record<SuggestionKind, Suggestion>;
