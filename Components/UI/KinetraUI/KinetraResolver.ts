/*
 * Passes questions about documents, devices and pages to the app's features, in the order of their
 * list. Most kinds of question go through firstAnswer, while opening a page ends at the first
 * feature that returns true. The list is fetched anew for each question, and no answer is kept.
 */
import type { AppImpl, DeviceRecord, FeedDocument, TrackingType } from "@framework";
import type { FeatureComponent, GoToTab, LineOptions } from "./FeatureComponent";

/** Asks all features in order of registration. The first one that has an answer for the document or device is used. */
export class KinetraResolver {
  constructor(private readonly app: AppImpl) {}

  resolveLatestCard(document: FeedDocument) {
    return this.firstAnswer((feature) => feature.newCard?.(document));
  }

  resolveActivitiesLine(document: FeedDocument, options: LineOptions = {}) {
    return this.firstAnswer((feature) => feature.newLine?.(document, options));
  }

  resolveGetLineHeight(document: FeedDocument) {
    return this.firstAnswer((feature) => feature.getLineHeight?.(document));
  }

  resolveOpenDetailsPage(document: FeedDocument, goToTab?: GoToTab) {
    // Called without a check, so each feature that is asked must have openDetailsPage. If none
    // returns true, nothing is reported.
    this.features().some((feature) => feature.openDetailsPage(document, goToTab));
  }

  resolveInsightTile(document: FeedDocument) {
    return this.firstAnswer((feature) => feature.newInsightTile?.(document));
  }

  resolveManageGoalPage() {
    return this.firstAnswer((feature) => feature.newManageGoalPage?.());
  }

  resolveDeviceSettings(device: DeviceRecord) {
    return this.firstAnswer((feature) => feature.deviceSettings?.(device));
  }

  resolveDeviceStatus(device: DeviceRecord) {
    return this.firstAnswer((feature) => feature.deviceStatus?.(device));
  }

  /**
   * Having the hook is enough to be chosen. Its result is ignored, and later features are not
   * tried.
   */
  resolveStartPairingFlow() {
    this.features()
      .find((feature) => feature.startPairingFlow)
      ?.startPairingFlow?.();
  }

  resolveInsightExistsForTrackingType(trackingType: TrackingType) {
    // A feature without the hook counts as a no.
    return this.features().some((feature) => feature.insightExistsForTrackingType?.(trackingType));
  }

  private firstAnswer<T>(ask: (feature: FeatureComponent) => T | null | undefined): T | undefined {
    for (const feature of this.features()) {
      const answer = ask(feature);
      // Compared with null and undefined only, as 0, false and an empty string are answers too. A
      // line height of 0 must not lead on to the next feature.
      if (answer !== null && answer !== undefined) return answer;
    }
  }

  private features() {
    return this.app.getFeatures() as FeatureComponent[];
  }
}

export const newKinetraResolver = ({ app }: { app: AppImpl }) => new KinetraResolver(app);
