/*
 * Turns screen views and events into hits for one AnalyticsClient, which collects and sends them.
 */
import { settings } from "#phone/settings";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { AnalyticsClient } from "./AnalyticsClient";
import type { AnalyticsTracker, EventDetails } from "./AnalyticsDispatcher";

/** Sends everything that it is given: the dispatcher has checked whether the user allows it. */
export class GoogleAnalytics extends BaseComponent implements AnalyticsTracker {
  /**
   * The base constructor has run before this field is set, so getApp() already works here.
   */
  private readonly client = new AnalyticsClient(settings.analytics[this.getApp().getPlatform()]);

  trackScreenView(name: string) {
    this.client.report({ type: "screen", name });
  }

  trackEventDetails(category: string, action: string, details?: EventDetails) {
    this.client.report({ type: "event", category, action, ...details });
  }

  /**
   * Nothing to do here or in setAnalyticsEnabled, as the dispatcher keeps the list of trackers and
   * the flag.
   */
  registerAnalytics() {}

  setAnalyticsEnabled() {}
}

export const newGoogleAnalytics = ({ app }: Pick<ComponentParts, "app">) =>
  new GoogleAnalytics({ app, identifier: "googleanalytics" });
