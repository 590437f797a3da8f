/**
 * Describes the waves and computes the outline of one as an SVG path for a given moment. Nothing
 * is remembered between calls, so the movement comes from the caller passing a growing time.
 */
type Wave = {
  colors: [left: string, right: string];
  heightCrop: number;
  /** In radians per second. */
  speedFactor: number;
  /** Length of the wave itself. `LFOPeriod` is that of a longer wave, which changes its height. */
  HFOPeriod: number;
  LFOPeriod: number;
  lineWidth: number;
};

export const waves: Wave[] = [
  {
    colors: ["#bd0084aa", "#760384"],
    heightCrop: 35,
    speedFactor: 0.4,
    HFOPeriod: 45,
    LFOPeriod: 100,
    lineWidth: 8,
  },
  {
    colors: ["#bdd731aa", "#08b26b"],
    heightCrop: 25,
    speedFactor: 0.3,
    HFOPeriod: 50,
    LFOPeriod: 150,
    lineWidth: 8,
  },
];

const STEP = 5;

export function waveOutline(wave: Wave, { width, height }: { width: number; height: number }, time: number) {
  const middle = height / 2;
  // At a height of 100 and a crop of 35 this is 15, so the line stays between 35 and 65.
  const amplitude = middle - wave.heightCrop;
  const phase = time * wave.speedFactor;
  const points: string[] = [];
  // Runs past the width, so that the line does not end inside the view.
  for (let x = 0; x <= width + STEP; x += STEP) {
    // Only the first sine moves with time; the second is fixed in place and keeps the line at the
    // middle where x is 0.
    const y = middle + amplitude * Math.sin(phase + x / wave.HFOPeriod) * Math.sin(x / wave.LFOPeriod);
    points.push(`${x} ${y.toFixed(2)}`);
  }
  return `M${points.join("L")}`;
}
