/** One "@" with something before it, and after it a "." that neither begins nor ends that part. */
export const isValidEmail = (text: string): boolean => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);
