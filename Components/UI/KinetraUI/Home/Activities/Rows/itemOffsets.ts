import type { FeedDocument } from "@framework";
import type { SectionRows } from "../Timeline/timelineRows";

export const SECTION_HEADER_HEIGHT = 49;

/**
 * Where each item of the list begins, and finally where the list ends. A section has a header, its rows and
 * an empty footer. Applies to texts of the usual size.
 */
export function itemOffsets(sections: SectionRows[], heightOf: (document: FeedDocument) => number): number[] {
  const heights = sections.flatMap(({ data }) => [SECTION_HEADER_HEIGHT, ...data.map(heightOf), 0]);
  const offsets = [0];
  for (const height of heights) offsets.push(offsets.at(-1)! + height);
  return offsets;
}
