/*
 * Ties each storage key to the type of its value, so that reading or storing an item by key is
 * checked at compile time. `Values` lists the types under the property names of
 * `StoreManagerKeys`, `KeyOf` turns a name into its key string, and `StoredItems` joins the two.
 * These types are gone at run time, so they cannot vouch for what was really stored.
 */
import type { FeatureOverride } from "../Configuration/ConfigurationManager";
import type { DismissedCardEntry } from "../Feed/DismissedCardEntry";
import type { GolfRounds } from "../Golf/GolfRound";
import type { MigrationOutcome } from "../Migration/MigrationState";
import type { Guidance, Rankings } from "../Records/Rankings";
import type { UserProfile } from "../Records/UserProfile";
import type { WorkoutCatalogue, WorkoutDetailsRecord } from "../Records/WorkoutCatalogue";
import type { UnfinishedFields } from "../Web/Operations/unfinishedFields";
import type { Trails } from "../Web/Requests/answers";
import type { ServerMode } from "../Web/WebConnectorState";
import type { StoreManagerKeys } from "./StoreManagerKeys";

type Keys = typeof StoreManagerKeys;

/** What the app stores in each item. */
type Values = {
  WebConfigExpiryDate: string;
  ProfileId: string;
  ProfileInfo: UserProfile;
  UnfinishedProfileFields: UnfinishedFields;
  Rankings: Rankings;
  Guidance: Guidance;
  Trails: Trails;
  Workouts: WorkoutCatalogue;
  WorkoutDetails: WorkoutDetailsRecord;
  GolfRounds: GolfRounds;
  ServerMode: ServerMode;
  ServerCustomUrl: string;
  /** The index of each device's colour, by device id. */
  DeviceColor: Record<string, number>;
  ProfileColor: { index: number };
  UnfinishedCleanup: boolean;
  LastDbMaintainance: number;
  NativeActivityTrackingEnabled: boolean;
  RespectAnonymousUsageDataWebSetting: boolean;
  MigrationStatus: MigrationOutcome;
  DismissedCards: DismissedCardEntry[];
  DeviceSyncCountForFeedbackCard: number;
  FeedbackCardDismissedCount: number;
  UserConfiguredFeatures: FeatureOverride[];
  DevicePairingProblemsCount: number;
  UserPermissionsStatus: string[];
  /**
   * Holds for the key of each connector id, since this name stands for a function.
   */
  connectorMockDaemonActive: boolean;
  FitScoreTutorialPage: number;
  AppLaunchCountForCohortsSetting: number;
  UserProvidedFitnessLevelIndex: number;
  VantaroEnabled: boolean;
  HelpUsImproveCardDismissedDate: number;
};

/**
 * A plain entry gives its own literal, a function gives its return type. So
 * `connectorMockDaemonActive` becomes a template pattern that matches any connector id.
 */
type KeyOf<Name extends keyof Keys> = Keys[Name] extends (id: string) => infer Key ? Key : Keys[Name];

/** The types of the items by key. */
export type StoredItems = { [Name in keyof Values as KeyOf<Name> & string]: Values[Name] };
export type ItemKey = keyof StoredItems;
