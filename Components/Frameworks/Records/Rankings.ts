/**
 * Holds activity rankings by sport category and the guidance points by period and zone, each
 * giving the seconds needed for a threshold.
 */
export type ZonedBestSpeeds = { zone: string; best_results: number[] }[];

/** Activity ids, best first, for each sport category. */
export type Rankings = Record<
  string,
  {
    distance?: number[];
    zoned_best_speeds?: ZonedBestSpeeds;
    zoned_best_speeds_no_autopause?: ZonedBestSpeeds;
  }
>;

export type GuidancePoint = { threshold: number; seconds: number };

/**
 * The index signature also admits number and string because it covers the two fixed fields, so
 * narrow a period's value before reading its zones.
 */
export type Guidance = {
  activity_class: number;
  date: string;
} & { [period: string]: Record<string, { points: GuidancePoint[] }> | number | string };
