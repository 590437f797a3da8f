/*
 * Connects goals and tracked values to the app: it makes their cards and lines and names their
 * routes. start must run first, because it keeps the list of dismissals up to date and forgets the
 * device at sign-out. newCard reads both, so its result depends on the documents that came before
 * as well as on its own.
 */
import {
  ActivityTypeConsts,
  BaseComponent,
  type ComponentParts,
  type DeviceRecord,
  type DismissedCardEntry,
  type FeatureOptions,
  type FeedDocument,
  observeDismissedCards,
} from "@framework";
import type { ActivityAssets } from "@ui/ActivityFeature";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { FeatureComponent, FeatureLine } from "@ui/FeatureComponent";
import { newTrackingCard } from "./Cards/newTrackingCard";
import { goalRoutes } from "./Goals/goalRoutes";
import { isTrackingLine, LINE_HEIGHT, newTrackingLine } from "./Lines/newTrackingLine";
import { trackingPictures } from "./Pictures/trackingPictures";
import { findOverdueMeasurement, newReminderCard } from "./Reminders/bodyReminder";
import { newGetStartedCard } from "./Reminders/getStartedCard";
import { YieldingCardPresenter } from "./Reminders/YieldingCardPresenter";
import { YieldingCardView } from "./Reminders/YieldingCardView";

/** The cards and lines for goals and tracked values. */
export class TrackingFeature extends BaseComponent implements FeatureComponent {
  /** The device of the last document that had one. */
  private device: DeviceRecord | null = null;
  /**
   * Replaced as a whole at each change. Until the first report it is empty, so no reminder counts
   * as dismissed.
   */
  private dismissals: DismissedCardEntry[] = [];

  override start() {
    void observeDismissedCards(this.getApp(), (dismissals) => {
      this.dismissals = dismissals;
    });
    this.getApp()
      .getUserManager()
      .query()
      .observe({
        changed: ({ loginState }) => {
          // The next user must not be reminded on the strength of the previous user's device.
          if (loginState.status === "loggedOut") this.device = null;
        },
      });
  }

  routes() {
    return goalRoutes;
  }

  newManageGoalPage() {
    return "TrackingManageGoalView" as const;
  }

  traits() {
    return [];
  }

  match({ activityTypeId }: FeatureOptions) {
    return activityTypeId === ActivityTypeConsts.tracking.activityId;
  }

  /** Also called for documents that it has no card for, and remembers their device: reminders need it. */
  newCard(document: FeedDocument) {
    const app = this.getApp();
    // This comes before the type check so that other kinds of document can supply the device too.
    // A document without one leaves the remembered device in place.
    if ("device" in document.data && document.data.device) this.device = document.data.device;
    if (document.type !== "sport_tracking_activity") return null;
    const { data } = document;
    // Here the document's own device is used, not the remembered one.
    if ("assistive" in data) return newGetStartedCard(app, data.types, data.device);
    const { device, dismissals } = this;
    // False without a goal and null when nothing is overdue. Either way the ordinary card follows.
    const measured = "goal" in data && findOverdueMeasurement({ app, body: data, device, dismissals });
    // A function, so that the card behind a reminder is not built until the reminder is dismissed.
    // The presenter expects null, not undefined, when there is no card.
    const newNextCard = () => newTrackingCard(app, document) ?? null;
    if (!measured) return newNextCard();
    const newCard = (onDismissed: () => void) => newReminderCard(app, measured, onDismissed);
    return presenterAndView(new YieldingCardPresenter({ app, newCard, newNextCard }), YieldingCardView);
  }

  newLine(document: FeedDocument): FeatureLine | null {
    const ui = newTrackingLine(this.getApp(), document);
    return ui && { ui, hasDetails: false, testId: "" };
  }

  getLineHeight(document: FeedDocument) {
    // Uses the same test as newTrackingLine, so no height is given for a line that does not exist.
    return isTrackingLine(document) ? LINE_HEIGHT : null;
  }

  /** Returning false lets the insight feature open the page for the same value. */
  openDetailsPage() {
    return false;
  }

  getAssets(): ActivityAssets {
    const icon = trackingPictures.ic_tracking_dark_gray24;
    return { name: "", whiteIcon: icon, lightIcon: icon, darkIcon: icon, mapMarkerIcon: icon };
  }
}

export const newTrackingFeature = ({ app }: Pick<ComponentParts, "app">) =>
  new TrackingFeature({ app, identifier: "trackingfeature" });
