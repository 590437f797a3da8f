export type BenchLine = { name: string; limit: number; unit?: string; measure(): Promise<number> };

const modules = import.meta.glob<{ lines: BenchLine[] }>("./{database,goals,metrics,store}.ts");

/** Loaded one after another, so that no module's work disturbs another's figures. */
Object.assign(window, {
  groups: Object.keys(modules),
  linesOf: async (group: string) =>
    (await modules[group]()).lines.map(({ name, limit, unit }) => ({ name, limit, unit })),
  measure: async (group: string, at: number) => (await modules[group]()).lines[at].measure(),
});
