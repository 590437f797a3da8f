import type { AxeResults } from "axe-core";

/** Texts in these colours, or on them, are given as they are. */
const GIVEN_COLOURS = {
  quiet: "#aaaaaa",
  error: "#ff1400",
  firstPlace: "#08b26b",
  personalBest: "#ff8a19",
};

/** The columns of a row that is read as one are named, so that it says more than is drawn. */
const SAYS_MORE = "label-content-name-mismatch";

type Contrast = { fgColor?: string; bgColor?: string };

/** What keeps people from seeing, reaching or hearing something, a line each. */
export function troublesIn({ violations }: AxeResults) {
  const given = Object.values(GIVEN_COLOURS);
  return violations.flatMap(({ id, nodes }) =>
    nodes.flatMap(({ html, any, all, none }) => {
      const [reason] = [...any, ...all, ...none];
      if (id === SAYS_MORE) return [];
      const { fgColor = "", bgColor = "" } = (reason?.data ?? {}) as Contrast;
      return given.includes(fgColor) || given.includes(bgColor) ? [] : `${id}: ${reason?.message} ${html}`;
    }),
  );
}
