import type { GeographicalComparison } from "../Insight";

/** Each word holds for a while after its share has been reached. */
const SHARES = {
  quarter: [0.25, 0.35],
  "nearly-half": [0.4, 0.5],
  half: [0.5, 0.6],
  "three-quarters": [0.75, 0.85],
  "nearly-done": [0.9, 1],
} as const;

type Share = keyof typeof SHARES;

export type Landmark = {
  name: string;
  /** Its length or height in metres. */
  size: number;
  /** Those that there are words for; none: its share is told as a figure, whatever it is. */
  shares?: Share[];
};

export const EVEREST: Landmark = {
  name: "everest",
  size: 8849,
  shares: ["quarter", "nearly-half", "half", "nearly-done"],
};

/** From short to long; the distances are those of the way there. */
export const trails: Record<string, Landmark[]> = {
  hiking: [
    { name: "inca-trail", size: 43_000, shares: ["quarter", "nearly-half", "half", "nearly-done"] },
    { name: "kilimanjaro", size: 62_000, shares: ["three-quarters", "nearly-done"] },
    { name: "everest", size: 130_000, shares: ["half", "nearly-done"] },
    { name: "bhutan", size: 403_000, shares: ["nearly-half", "half", "nearly-done"] },
    { name: "nile-river", size: 6_650_000 },
  ],
  "trail-running": [
    { name: "skyline-trail", size: 44_000, shares: ["quarter", "nearly-half", "half", "nearly-done"] },
    { name: "torres-del-paine-circuit", size: 130_000, shares: ["half", "three-quarters", "nearly-done"] },
    { name: "tahoe-river", size: 274_000, shares: ["half", "nearly-done"] },
    { name: "wales-coastal-path", size: 1_400_000 },
  ],
};

export function compareWith({ name, size }: Landmark, value: number, achievement?: string) {
  const comparison: GeographicalComparison = {
    values: [
      [0, 0],
      [100, 100],
    ],
    comparisonValue: size,
    achievementProportion: value / size,
    achievement,
    geographicalComparison: name,
  };
  return comparison;
}

/** The first of which the value is a share that there are words for; a figure only once it passes the others. */
export function nearestLandmark(landmarks: Landmark[], value: number): GeographicalComparison | null {
  for (const [index, landmark] of landmarks.entries()) {
    const { shares, size } = landmark;
    if (!shares) return value > (landmarks[index - 1]?.size ?? 0) ? compareWith(landmark, value) : null;
    const share = shares.find((one) => value >= SHARES[one][0] * size && value < SHARES[one][1] * size);
    if (share) return compareWith(landmark, value, share);
  }
  return null;
}
