export type NiceRange = { rangeMin: number; rangeMax: number };

const powerOfTenIn = (x: number) => 10 ** Math.floor(Math.log10(x));

/** The next number above `x` that is one digit followed by zeros, such as 7, 30 or 200. */
function niceNumberAbove(x: number) {
  if (x < 1) return 1;
  const power = powerOfTenIn(x);
  return Math.ceil(x / power) * power;
}

function niceNumberUnder(x: number) {
  if (x < 1) return 0;
  const power = powerOfTenIn(x);
  return Math.floor(x / power) * power;
}

function nicePositiveRange(min: number, max: number, partitions: number): NiceRange {
  const rangeMin = niceNumberUnder(min);
  const step = niceNumberAbove((max - rangeMin) / partitions);
  return { rangeMin, rangeMax: rangeMin + step * partitions };
}

/** Zero is one of the division lines. */
function niceRangeAroundZero(min: number, max: number, partitions: number): NiceRange {
  const share = (partitions * max) / (max - min);
  const above = share < partitions / 2 ? Math.ceil(share) : Math.floor(share);
  const below = partitions - above;
  const step = niceNumberAbove(max > -min ? max / above : -min / below);
  return { rangeMin: 0 - step * below, rangeMax: step * above };
}

/** The range of an axis around `min` and `max`, whose division lines have round values. */
export function niceRange(min: number, max: number, partitions: number): NiceRange {
  if (partitions === undefined) throw new Error("Invalid number of partitions in call to niceRange()");
  if (min > 0 && max > 0) return nicePositiveRange(min, max, partitions);
  if (min < 0 && max < 0) {
    const { rangeMin, rangeMax } = nicePositiveRange(-max, -min, partitions);
    return { rangeMin: -rangeMax, rangeMax: 0 - rangeMin };
  }
  return niceRangeAroundZero(min, max, partitions);
}

/** The same, with division lines at multiples of `step`. */
export function scaledNiceRange(step: number, min: number, max: number, partitions: number): NiceRange {
  const { rangeMin, rangeMax } = niceRange(min / step, max / step, partitions);
  return { rangeMin: rangeMin * step, rangeMax: rangeMax * step };
}
