/*
 * Puts the benchmark groups on the window for a script outside the page. Functions cannot leave
 * the page, so that script names a measurement by group and index.
 */
import type { BenchLine } from "./measuring";

const modules = import.meta.glob<{ lines: BenchLine[] }>("./groups/*");

const bench = {
  groups: Object.keys(modules),
  linesOf: async (group: string) =>
    (await modules[group]()).lines.map(({ name, limit, unit }) => ({ name, limit, unit })),
  measure: async (group: string, at: number) => (await modules[group]()).lines[at].measure(),
};

export type Bench = typeof bench;

Object.assign(window, bench);
