/** Returns the last result again if the arguments have not changed. */
export function remember<Given extends unknown[], Made>(make: (...given: Given) => Made) {
  let last: { given: Given; made: Made } | undefined;
  return (...given: Given): Made => {
    if (!last || given.some((one, index) => !Object.is(one, last?.given[index])))
      last = { given, made: make(...given) };
    return last.made;
  };
}
