import type { DeviceRecord, Feature, FeedDocument, MetricType, TrackingType } from "@framework";
import type { PresenterAndView } from "./Binding/Presenter";
import type { HomeTabId } from "./Home/Tabs/HomeTabEntry";
import type { RouteTable } from "./Navigation/RouteEntry";
import type { PlainRouteName, Screens } from "./Navigation/Screens";

type Answer<T> = T | null | undefined;

export type FeatureLine = {
  ui: PresenterAndView;
  /** A press opens the document's page. */
  hasDetails: boolean;
  testId: string;
};

/** Options of the list that shows the line. */
export type LineOptions = { metricTypes?: MetricType[] };

export type GoToTab = (tab: HomeTabId) => void;

/** What features can do for the screens. For each document, all features are asked in turn until one answers. */
export interface FeatureComponent extends Feature {
  routes(): RouteTable;
  /** Returns true if a screen was opened. */
  openDetailsPage(document: FeedDocument, goToTab?: GoToTab): boolean;
  newCard?(document: FeedDocument): Answer<PresenterAndView>;
  newLine?(document: FeedDocument, options: LineOptions): Answer<FeatureLine>;
  getLineHeight?(document: FeedDocument): Answer<number>;
  newInsightTile?(document: FeedDocument): Answer<PresenterAndView>;
  /** The route of the screen with all goals. */
  newManageGoalPage?(): Answer<PlainRouteName>;
  deviceSettings?(
    device: DeviceRecord,
  ): Answer<{ routeName: "DeviceSettingsView"; params: Screens["DeviceSettingsView"] }>;
  deviceStatus?(device: DeviceRecord): Answer<PresenterAndView>;
  startPairingFlow?(): void;
  insightExistsForTrackingType?(trackingType: TrackingType): boolean;
}
