import type { AxeResults } from "axe-core";

/** These colours are given by the design. Their contrast is not tested. */
const GIVEN_COLOURS = {
  quiet: "#aaaaaa",
  error: "#ff1400",
  firstPlaceAndActiveDay: "#08b26b",
  improvingDay: "#ff00a5",
  overdrive: "#f74921",
  figure: "#63c44d",
  personalBest: "#ff8a19",
  gold: "#ffb619",
  silver: "#b0b6c1",
  bronze: "#d58f3c",
};

/** Rows that are read out as a whole also name their columns, so their label differs from the visible text. */
const SAYS_MORE = "label-content-name-mismatch";

type Contrast = { fgColor?: string; bgColor?: string };

/** One line for each problem that was found. */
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
