/** Fails when the work takes longer than the given milliseconds. */
export async function withinTime<T>(limit: number, work: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`No answer within ${limit} ms`)), limit);
  });
  return Promise.race([work, end]).finally(() => clearTimeout(timer));
}
