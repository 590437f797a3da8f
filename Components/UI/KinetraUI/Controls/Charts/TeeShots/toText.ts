/** Has a decimal point in every language. */
export const toText = (length: number, label: string) => `${length.toFixed(1)} ${label}`;
