const WARM_UPS = 3;
const ROUNDS = 15;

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
  return ratios.slice(WARM_UPS).sort((a, b) => a - b)[ROUNDS >> 1];
}

export const parsing = (text: string) => () => timed(() => JSON.parse(text));
