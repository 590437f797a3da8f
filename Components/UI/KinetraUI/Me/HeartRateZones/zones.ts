import { formatPercentage, type HeartRateZone } from "@framework";

/** The first heart rate of each zone, and the highest there is. */
export type ZoneStarts = { maxHeartRate: number; heartRateZones: number[] };

const MIN_HEART_RATE = 30;
const MAX_HEART_RATE = 220;
const YEAR = 365 * 86_400_000;

export const zonesBelow = (maxHeartRate: number): ZoneStarts => ({
  maxHeartRate,
  heartRateZones: [0.4, 0.6, 0.7, 0.8, 0.9].map(
    (part, index) => Math.round(part * maxHeartRate) + (index > 0 ? 1 : 0),
  ),
});

/** What is usual at the age that somebody born on that day has now. */
export function zonesByAge(birthdate: string, now = Date.now()): ZoneStarts {
  const age = Math.floor((now - Date.parse(birthdate)) / YEAR);
  return zonesBelow(Math.round(205.8 - 0.685 * age));
}

export const readZones = (zones: HeartRateZone[] = []): ZoneStarts | null =>
  zones.length > 0
    ? { maxHeartRate: zones[zones.length - 1].end, heartRateZones: zones.map(({ start }) => start) }
    : null;

export const writeZones = ({ maxHeartRate, heartRateZones }: ZoneStarts): HeartRateZone[] =>
  heartRateZones.map((start, index) => ({
    start,
    end: index + 1 < heartRateZones.length ? heartRateZones[index + 1] - 1 : maxHeartRate,
    name: `zone${index + 1}`,
  }));

/** What a zone may start with, or the maximum be when no zone is given, without touching its neighbours. */
export function getChoices({ maxHeartRate, heartRateZones }: ZoneStarts, zone: number | null): number[] {
  const last = heartRateZones.length - 1;
  const [from, to] =
    zone === null
      ? [heartRateZones[last] + 1, MAX_HEART_RATE]
      : [
          zone > 0 ? heartRateZones[zone - 1] + 2 : MIN_HEART_RATE,
          zone < last ? heartRateZones[zone + 1] - 2 : maxHeartRate - 1,
        ];
  return Array.from({ length: Math.max(0, to - from + 1) }, (_, index) => from + index);
}

export function withChoice(zones: ZoneStarts, zone: number | null, value: number): ZoneStarts {
  if (zone !== null) return { ...zones, heartRateZones: zones.heartRateZones.with(zone, value) };
  return value === zones.maxHeartRate ? zones : zonesBelow(value);
}

export const percentageOf = (heartRate: number, maxHeartRate: number) =>
  formatPercentage(Math.trunc((100 * heartRate) / maxHeartRate));
