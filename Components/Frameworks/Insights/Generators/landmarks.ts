import type { GeographicalComparison } from "../Insight";

/** From which share to which each word is used. */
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
  /** The shares that there are texts for. Without them the text gives a figure. */
  shares?: Share[];
};

export const EVEREST: Landmark = {
  name: "everest",
  size: 8849,
  shares: ["quarter", "nearly-half", "half", "nearly-done"],
};

/** From short to long. Distances are those of one way. */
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

/**
 * The first landmark with a text for the share that is reached. One without shares is used as soon as the
 * value exceeds the landmark before it.
 */
export function nearestLandmark(landmarks: Landmark[], value: number): GeographicalComparison | null {
  for (const [index, landmark] of landmarks.entries()) {
    const { shares, size } = landmark;
    if (!shares) return value > (landmarks[index - 1]?.size ?? 0) ? compareWith(landmark, value) : null;
    const share = shares.find((one) => value >= SHARES[one][0] * size && value < SHARES[one][1] * size);
    if (share) return compareWith(landmark, value, share);
  }
  return null;
}
