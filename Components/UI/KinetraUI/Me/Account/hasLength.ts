/**
 * Both limits are allowed; the length counts UTF-16 units.
 */
export const hasLength = ({ length }: string, least: number, most: number) =>
  length >= least && length <= most;
