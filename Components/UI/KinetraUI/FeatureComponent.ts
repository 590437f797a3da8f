import type { DeviceRecord, Feature, FeedDocument, MetricType } from "@framework";
import type { PresenterAndView } from "./Binding/Presenter";
import type { HomeTabId } from "./Home/Tabs/HomeTabEntry";
import type { RouteTable } from "./Navigation/RouteEntry";
import type { PlainRouteName, Screens } from "./Navigation/Screens";

type Answer<T> = T | null | undefined;

export type FeatureLine = {
  ui: PresenterAndView;
  /** A press on the line opens the document's details. */
  hasDetails: boolean;
  testId: string;
};

/** What a list wants to see of its documents. */
export type LineOptions = { metricTypes?: MetricType[] };

export type GoToTab = (tab: HomeTabId) => void;

/** What a feature shows of its own. Whoever asks goes from feature to feature until one answers. */
export interface FeatureComponent extends Feature {
  routes(): RouteTable;
  /** True when a screen was opened for the document. */
  openDetailsPage(document: FeedDocument, goToTab?: GoToTab): boolean;
  newCard?(document: FeedDocument): Answer<PresenterAndView>;
  newLine?(document: FeedDocument, options: LineOptions): Answer<FeatureLine>;
  getLineHeight?(document: FeedDocument): Answer<number>;
  newInsightTile?(document: FeedDocument): Answer<PresenterAndView>;
  /** The route of the screen where goals are managed. */
  newManageGoalPage?(): Answer<PlainRouteName>;
  deviceSettings?(
    device: DeviceRecord,
  ): Answer<{ routeName: "DeviceSettingsView"; params: Screens["DeviceSettingsView"] }>;
  deviceStatus?(device: DeviceRecord): Answer<PresenterAndView>;
  startPairingFlow?(): void;
  insightExistsForTrackingType?(trackingType: string): boolean;
}
