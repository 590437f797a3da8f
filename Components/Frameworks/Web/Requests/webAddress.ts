/**
 * Recognises complete http and https addresses, and merges query parameters into an address.
 */
const WELL_FORMED = /^https?:\/\/(?:[\w\-.~:/?#[\]@!$&'()*+,;=]|%[\da-f]{2})+$/i;

export const isWebAddress = (address: string) => WELL_FORMED.test(address) && URL.canParse(address);

/** Replaces parameters of the same name. The address may be relative. */
export function formatURLWithQuery(address: string, parameters: Record<string, string | boolean>): string {
  const [path, query] = address.split("?", 2);
  const merged = new URLSearchParams(query);
  for (const [name, value] of Object.entries(parameters)) merged.set(name, String(value));
  // URLSearchParams writes a space as `+` and a real plus as `%2B`, so this touches spaces alone.
  return `${path}?${merged.toString().replaceAll("+", "%20")}`;
}
