export type BenchLine = { name: string; limit: number; unit?: string; measure(): Promise<number> };

const WARM_UPS = 3;
const ROUNDS = 15;

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1];

export async function timed(work: () => unknown) {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

/** Each round is compared with the reference right after it, as a busy machine slows both. */
export async function ratio(
  subject: (round: number) => Promise<number>,
  reference: (round: number) => Promise<number>,
) {
  const ratios: number[] = [];
  for (let round = 0; round < WARM_UPS + ROUNDS; round++)
    ratios.push((await subject(round)) / (await reference(round)));
  return median(ratios.slice(WARM_UPS));
}

export const parsing = (text: string) => () => timed(() => JSON.parse(text));
