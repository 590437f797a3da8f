import type { PageName } from "../PageViewProps";
import type { PageContent } from "./PageContents";

/** While the details are loading, pages are offered that may turn out to be empty. */
export function getPageNames(
  { scorecard, golfTables, tables, workout }: PageContent,
  areDetailsKnown: boolean,
  hasStats: boolean,
): PageName[] {
  if (scorecard) return golfTables.length ? ["summary", "golfStats", "score"] : ["summary", "score"];
  const pages: [PageName, boolean][] = [
    ["summary", true],
    ["stats", hasStats || !areDetailsKnown],
    ["splits", !workout && (tables.length > 0 || !areDetailsKnown)],
    ["workout", Boolean(workout)],
  ];
  return pages.filter(([, isShown]) => isShown).map(([page]) => page);
}
