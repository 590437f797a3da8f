/**
 * Adds up or averages numbers; an empty list has the sum 0 and the mean NaN.
 */
export const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

export const mean = (values: number[]) => sum(values) / values.length;
