/** Splits the keys in halves until it has found each one that cannot be read. */
export async function findUnreadable(
  keys: string[],
  canRead: (keys: string[]) => Promise<boolean>,
): Promise<string[]> {
  if (keys.length === 0 || (await canRead(keys))) return [];
  if (keys.length === 1) return keys;
  const middle = keys.length >> 1;
  const [first, second] = [keys.slice(0, middle), keys.slice(middle)];
  return [...(await findUnreadable(first, canRead)), ...(await findUnreadable(second, canRead))];
}
