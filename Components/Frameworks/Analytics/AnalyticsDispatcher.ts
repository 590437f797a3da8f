/*
 * Passes screen views and events to every registered tracker once the app has said that analytics
 * are allowed. Start asks for that answer without waiting, and what is reported before it comes is
 * not kept for later. The flag can also be set directly while the app runs.
 */
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { taggedLog } from "../Native/Log";
import { NativeFabricModule } from "../Native/NativeFabricModule";

export type EventDetails = { label?: string; value?: number };

export interface AnalyticsTracker {
  trackScreenView(name: string): void;
  trackEventDetails(category: string, action: string, details?: EventDetails): void;
}

const { log } = taggedLog("AnalyticsDispatcher");

/**
 * An empty label is left out but a value of 0 is kept: { label: "", value: 0 } ends in "Action:
 * open, Number: 0" for the action "open". A negative value is missing from the log only, as
 * trackers get the details unchanged.
 */
function describeEvent(category: string, action: string, { label, value }: EventDetails) {
  const labelPart = label ? `, Label: ${label}` : "";
  const valuePart = typeof value === "number" && value >= 0 ? `, Number: ${value}` : "";
  return `GA - EventDetail - Category: ${category}, Action: ${action}${labelPart}${valuePart}`;
}

/** Hands what screens report to the trackers, while the user allows it. */
export class AnalyticsDispatcher extends BaseComponent {
  private readonly trackers: AnalyticsTracker[] = [];
  private isEnabled = false;

  override start() {
    void this.syncEnabled();
  }

  registerAnalytics(tracker: AnalyticsTracker) {
    this.trackers.push(tracker);
  }

  trackScreenView(name: string) {
    // Comes before the check, so the native module knows the current screen even while trackers
    // hear nothing.
    NativeFabricModule.setCurrentScreen(name);
    if (!this.isEnabled) return;
    for (const tracker of this.trackers) {
      log(`GA - Screen view: ${name}`);
      tracker.trackScreenView(name);
    }
  }

  trackEventDetails(category: string, action: string, details: EventDetails = {}) {
    if (!this.isEnabled) return;
    for (const tracker of this.trackers) {
      log(describeEvent(category, action, details));
      tracker.trackEventDetails(category, action, details);
    }
  }

  setAnalyticsEnabled(flag: boolean) {
    this.isEnabled = flag;
    log(`setAnalyticsEnabled ${flag}`);
  }

  private async syncEnabled() {
    this.isEnabled = await this.getApp().isAnalyticsAndCrashlyticsEnabled();
    log(`_syncAnalyticsEnabled ${this.isEnabled}`);
  }
}

export const newAnalyticsDispatcher = ({ app }: Pick<ComponentParts, "app">) =>
  new AnalyticsDispatcher({ app, identifier: "analyticsdispatcher" });
