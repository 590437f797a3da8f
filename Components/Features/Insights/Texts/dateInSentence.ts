const START = /(^|[.!?]\s+)$/;

const JANUARY = new Date(2024, 0, 15);

function isWrittenSmall(language: string) {
  const [letter] = JANUARY.toLocaleDateString(language, { month: "long" });
  return letter !== letter.toLocaleUpperCase(language);
}

/** A month or a weekday: many languages write it with a small letter, unless a sentence begins with it. */
export function dateInSentence(date: string, before: string, language: string) {
  const first = date.slice(0, 1);
  const rest = date.slice(1);
  if (START.test(before)) return first.toLocaleUpperCase(language) + rest;
  return isWrittenSmall(language) ? first.toLocaleLowerCase(language) + rest : date;
}
