const SECOND = 1000;
const DAY = 24 * 3600 * SECOND;

const TOKENS: [letter: string, milliseconds: number][] = [
  ["Y", 365 * DAY],
  ["M", 30 * DAY],
  ["W", 7 * DAY],
  ["D", DAY],
  ["H", 3600 * SECOND],
  ["m", 60 * SECOND],
  ["s", SECOND],
  ["S", 1],
];

/**
 * Writes seconds as "H:mm:ss", "mm:ss" and the like, rounded down. The largest unit of the pattern carries all that
 * lies above it: 3725 seconds are "62:05" in "mm:ss". A missing duration counts as none.
 */
export function formatDurationPattern(seconds: number | null | undefined, pattern: string): string {
  const duration = Number.isFinite(seconds) ? (seconds as number) : 0;
  // Rounded to microseconds first: a pace of 5:00 can arrive as 299.99999999999994 seconds and would read 4:59.
  let rest = Math.round(Math.abs(duration) * 1e6) / 1e3;
  let text = pattern;
  let isZero = true;
  for (const [letter, size] of TOKENS) {
    if (!pattern.includes(letter)) continue;
    const amount = Math.floor(rest / size);
    rest -= amount * size;
    isZero &&= amount === 0;
    text = text.replace(new RegExp(`${letter}+`), (run) => String(amount).padStart(run.length, "0"));
  }
  return duration < 0 && !isZero ? `-${text}` : text;
}
