const TURN_MS = 12;

/** Lets the browser handle touches and draw before the work goes on. */
export const nextTurn = () =>
  new Promise<void>((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      resolve();
    };
    port2.postMessage(null);
  });

/** Like `map`, but pauses between short stretches of work, so that a long list does not block the screen. */
export async function mapInTurns<T, R>(items: readonly T[], map: (item: T) => R): Promise<R[]> {
  const results: R[] = [];
  let end = Number.NEGATIVE_INFINITY;
  for (const item of items) {
    if (performance.now() > end) {
      await nextTurn();
      end = performance.now() + TURN_MS;
    }
    results.push(map(item));
  }
  return results;
}
