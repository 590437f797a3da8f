export type BenchLine = { name: string; limit: number; unit?: string; measure(): Promise<number> };

/** One round of a measurement. */
type Measure = (round: number) => Promise<number>;

const WARM_UPS = 3;
const ROUNDS = 13;

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1];

export async function timed(work: () => unknown) {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

export async function medianOf(measure: Measure) {
  const figures: number[] = [];
  for (let round = 0; round < WARM_UPS + ROUNDS; round++) figures.push(await measure(round));
  return median(figures.slice(WARM_UPS));
}

/** Measures both in turn, because a busy machine slows down both. */
export const ratio = (subject: Measure, reference: Measure) =>
  medianOf(async (round) => (await subject(round)) / (await reference(round)));

export const parsing = (text: string) => () => timed(() => JSON.parse(text));

/** In milliseconds. Browsers report only tasks of 50 ms or more, and a little later. */
export async function longestTask(work: () => Promise<unknown>) {
  let longest = 0;
  const note = (entries: PerformanceEntryList) => {
    for (const { duration } of entries) longest = Math.max(longest, duration);
  };
  const observer = new PerformanceObserver((list) => note(list.getEntries()));
  observer.observe({ type: "longtask" });
  await work();
  await new Promise((resolve) => setTimeout(resolve, 100));
  note(observer.takeRecords());
  observer.disconnect();
  return longest;
}
