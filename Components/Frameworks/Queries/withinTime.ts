/** Fails with `failure` when the work takes longer than the given milliseconds. */
export async function withinTime<T>(
  limit: number,
  work: Promise<T>,
  failure: unknown = new Error(`No answer within ${limit} ms`),
): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(failure), limit);
  });
  return Promise.race([work, end]).finally(() => clearTimeout(timer));
}
