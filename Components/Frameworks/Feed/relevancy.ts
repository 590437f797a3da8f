/*
 * Supplies the number lists by which the feed is sorted, lower first. The first number is a band,
 * from -1 for the device status to 2 for dated items; within the dated band the age in
 * milliseconds decides.
 */
import { dayjs, type Time } from "../Periods/dayjs";

export const DEVICE_STATUS = [-1];
export const FIXED = [0];
export const REMINDER = [1, 0];
const DATED = 2;

/**
 * The order is the ranking: an index is added to the age as that many milliseconds, too little to
 * matter unless moments nearly coincide.
 */
const IMPORTANCE = [
  "assistive",
  "daily_summary",
  "coaching_tip",
  "recommendation",
  "sport_activity",
  "sport_tracking_activity",
  "insight",
  "social",
] as const;

type RankedType = (typeof IMPORTANCE)[number];

/**
 * A type that is not in the list gives -1 and so ranks before the others.
 */
export const getImportanceModifierForType = (type: string) => IMPORTANCE.indexOf(type as RankedType);

const toNumber = (time: Time) => (typeof time === "string" ? Date.parse(time) : time.valueOf());

/** The newest first. Items of the same moment are sorted by the importance of their type. */
export const byAge = (now: number, time: Time, type?: RankedType) => [
  DATED,
  now - toNumber(time) + (type ? getImportanceModifierForType(type) : 0),
];

export const endOfDay = (time: Time) => dayjs(time).endOf("day");

export const UNDATED = [DATED];
