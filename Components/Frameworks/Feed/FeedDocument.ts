import type { DeviceRecord } from "../Devices/DeviceRecord";
import type { GoalProgress } from "../Goals/goalProgress";
import type { TrackingSeries } from "../Goals/trackingSeries";
import type { TrackingType } from "../Goals/trackingTypes";
import type { Insight } from "../Insights/Insight";
import type { Dayjs } from "../Periods/dayjs";
import type { CoachingTip } from "../Recommendations/coachingTips";
import type { Recommendation } from "../Recommendations/Recommendation";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { GoalRecord, WeightMeasurementRecord } from "../Records/GoalRecord";
import type { SocialUserRecord } from "../Social/socialUsers";
import type { PromptKind } from "./PromptKind";

export type AssistiveCard = { type: PromptKind; device?: DeviceRecord; page?: number };

export type DailySummary = { dailySummary: TrackingSeries[]; date?: Dayjs };

export type DailyActivity = {
  /** Which value of the key series is meant. */
  keyTrackingDayIndex: number;
  keyGoalType: TrackingType;
  allTracking: TrackingSeries[];
  goal: GoalProgress | null;
};

/** A goal that the web service or the watch keeps, with what counts for it. */
export type SportGoal = {
  time?: Dayjs;
  syncTime?: Dayjs;
  activityGoal: GoalRecord;
  activityAggregates: Partial<Record<"all" | "daily" | "weekly", number>>;
};

export type TrackingReminder = { types: string[]; device?: DeviceRecord; assistive: true };

export type BodyGoal = {
  goal: GoalProgress;
  syncTime?: Dayjs;
  /** A goal above it is measured at the same time, so that it needs no reminder of its own. */
  isMeasuredAlong?: boolean;
};

export type TrackingProgress = { progressData: TrackingSeries[]; detailedData?: { time: Dayjs } };

/** What a document of each type holds. */
type Contents = {
  assistive: AssistiveCard;
  coaching_tip: { coachingTip: CoachingTip };
  daily_activity: DailyActivity;
  daily_summary: DailySummary;
  device_status: { device: DeviceRecord };
  insight: Insight;
  recommendation: { recommendation: Recommendation };
  social: { friendRequests: SocialUserRecord[] };
  social_sport_activity: ActivityRecord;
  sport_activity: ActivityRecord;
  sport_measurement: WeightMeasurementRecord;
  sport_tracking_activity: SportGoal | TrackingReminder | BodyGoal | TrackingProgress;
  tracking_insight: { trackingType: TrackingType };
  trail: ActivityRecord;
};

/** How a document is to be shown; read by the features only. */
export type DocumentOptions = {
  theme?: "light" | "dark";
  highlighted?: boolean;
  showArrow?: boolean;
  showTrace?: boolean;
  showDuration?: boolean;
  showActivityScore?: boolean;
  showGoalControl?: boolean;
  /** For a golf round: show greens in regulation in place of par and score. */
  showGirMetric?: boolean;
  /** Joined by a line to the row above, or below, of the same day. */
  hierarchyUp?: boolean;
  hierarchyDown?: boolean;
  /** For a trail: it is on the watch. */
  onWatch?: boolean;
  /** For a friend's activity. */
  owner?: SocialUserRecord;
};

export type DocumentType = keyof Contents;

export type DocumentOf<Type extends DocumentType> = {
  type: Type;
  /** The same for every document about the same item. */
  id: string;
  data: Contents[Type];
  options?: DocumentOptions;
  /** Whether a row that shows `old` has to be drawn again for `next`. */
  hasChanged(old: FeedDocument, next: FeedDocument): boolean;
  /** For sorting: lists are compared number by number, and the smaller one comes first. */
  relevancy(now: number): number[];
};

/** One card of the home feed, or one line of a list. */
export type FeedDocument = { [Type in DocumentType]: DocumentOf<Type> }[DocumentType];

type Parts<Type extends DocumentType> = Omit<DocumentOf<Type>, "hasChanged"> & {
  differs(old: DocumentOf<Type>, next: DocumentOf<Type>): boolean;
};

export const newDocument = <Type extends DocumentType>({
  differs,
  ...document
}: Parts<Type>): DocumentOf<Type> => ({
  ...document,
  hasChanged: (old, next) =>
    old.type !== next.type ||
    old.id !== next.id ||
    differs(old as DocumentOf<Type>, next as DocumentOf<Type>),
});
