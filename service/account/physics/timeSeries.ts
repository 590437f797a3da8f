/*
 * Builds an activity's second-by-second series from a session and its track, and works out where
 * its laps start. Track time leaves manual pauses out, so offsets go through onWatchClock before
 * they are written. timeSeriesOf adds series in stages and returns early: a sport without speed
 * gets only heart rate, pauses and markers, a session without a route stops before positions, and
 * a swim stops before climb.
 */
import { round } from "../random";
import type { Sample, TimeSeries } from "../types";
import { cadenceAt, strides } from "./cadence";
import { climbAt, descentAt, elevationAt, positionAt } from "./Route";
import type { Session, Stretch } from "./Session";
import { alongAt, distanceAt, heartRateAt, phaseAt, speedAt, type Track } from "./Track";
import { descents, standstills } from "./totals";

/** The watch's clock continues during manual pauses, so these are added. */
const onWatchClock = ({ manualPauses = [] }: Session, time: number) =>
  manualPauses.reduce((sum, { at, seconds }) => sum + (at <= time ? seconds : 0), time);

export function timeSeriesOf(session: Session, track: Track): TimeSeries {
  const { sport, route } = session;
  const clock = (time: number) => onWatchClock(session, time);
  // Both ends are included, so a track of 60 seconds gives 61 samples, and along[] can be read at
  // track.seconds.
  const times = Array.from({ length: track.seconds + 1 }, (_, second) => second);
  const sampled = <T>(valueAt: (second: number) => T): Sample<T>[] =>
    times.map((second) => [clock(second), valueAt(second)]);

  const series: TimeSeries = {};
  if (!session.withoutHeartRate)
    series.heartrate = sampled((second) => Math.round(heartRateAt(track, second)));
  // clock(at) already contains the pause itself, so its length is taken off again: 30 seconds at
  // 100 gives a clock of 130 and a start of 100.
  if (session.manualPauses?.length)
    series.timer_stop = session.manualPauses
      .filter(({ at }) => at < track.seconds)
      .map(({ at, seconds }) => [clock(at) - seconds, seconds]);
  const standing = standstills(track);
  if (standing.length) series.auto_pause = standing.map(({ at, seconds }) => [clock(at), seconds]);
  if (session.workoutId)
    series.markers = track.stepEnds.flatMap((end, step) => {
      // Without a segment for this step, its index serves as the id.
      const segment_id = session.segments?.[step] ?? step;
      return [
        [clock(track.stepEnds[step - 1] ?? 0), { type: "SEGMENT_START" as const, segment_id }],
        [clock(end), { type: "SEGMENT_END" as const, segment_id }],
      ];
    });
  if (sport.speed === 0) return series;

  series.distance = sampled((second) => round(distanceAt(track, second), 2));
  series.speed = sampled((second) => round(speedAt(track, second), 2));
  if (sport.cadence) series.cadence = sampled((second) => cadenceAt(session, track, second));
  if (sport.onFoot) {
    let moving = 0;
    let counted = 0;
    // Relies on being called once per second in rising order, as moving and counted carry over.
    // Rounding the running total instead of each second keeps errors from adding up: totals of
    // 2.6, 5.2 and 7.8 give 3, 2 and 3 steps, together 8.
    series.steps = sampled((second) => {
      if (second > 0 && phaseAt(track, second - 1) === "moving") moving++;
      const before = counted;
      counted = Math.round(strides(session, moving, distanceAt(track, second)) * 2);
      return counted - before;
    });
  }
  if (!route) return series;

  const along = times.map((second) => alongAt(track, second));
  series.position = sampled((second) => {
    const { lat, lng } = positionAt(route, along[second]);
    return {
      lat: round(lat, 6),
      lng: round(lng, 6),
      elevation: round(elevationAt(route, along[second]), 1),
    };
  });
  // Gaps are compared with the samples' watch-clock times, not with track time.
  for (const gap of session.withoutPosition ?? []) series.position = lose(series.position, gap);
  if (sport.fullType === "SWIM") return series;
  series.climb = sampled((second) => round(climbAt(route, along[second]), 1));
  series.descent = sampled((second) => round(descentAt(route, along[second]), 1));
  if (route.liftFrom < Infinity)
    series.snowsport_runs = descents(track).map(({ at, seconds }) => ({
      offset: clock(at),
      end_offset: clock(at + seconds),
      descent: round(descentAt(route, along[at + seconds]) - descentAt(route, along[at]), 1),
    }));
  return series;
}

/** Shorter gaps have no samples at all. In longer ones, samples have a height but no position. */
const lose = (positions: NonNullable<TimeSeries["position"]>, { at, seconds }: Stretch) =>
  positions.flatMap(([time, place]): typeof positions => {
    if (time < at || time >= at + seconds) return [[time, place]];
    return seconds > 60 ? [[time, { elevation: place.elevation }]] : [];
  });

/** The start of each kilometre, or of each step in interval training. */
export function lapTimesOf(session: Session, track: Track): number[] {
  // The end of the last step starts nothing, so ends of 300, 600 and 900 give laps at 0, 300 and
  // 600.
  if (session.laps === "intervals")
    return [0, ...track.stepEnds.slice(0, -1)].map((time) => onWatchClock(session, time));
  const laps = [0];
  // laps already holds the 0, so its length is the number of the next kilometre. One reached only
  // in the final second opens no lap.
  for (let second = 1; second < track.seconds; second++)
    if (distanceAt(track, second) >= laps.length * 1000) laps.push(onWatchClock(session, second));
  return laps;
}
