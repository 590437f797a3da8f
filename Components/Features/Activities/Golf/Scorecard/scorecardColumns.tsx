/*
 * Defines what the scorecard shows for a hole, as two lists of columns: one for normal rounds and
 * one for Stableford. The table reads a cell's content, its spoken text and its share of the sums
 * from here. Columns used in both lists are defined once, and `count` is added where just one list
 * sums them.
 */
import type { StringTable } from "@framework";
import type { ReactNode } from "react";
import { Image } from "react-native";
import { golfPictures } from "../Pictures/golfPictures";
import type { ScorecardHole } from "../Round/ScorecardHole";
import { GolfFairwayLabel } from "./Labels/GolfFairwayLabel";
import { GolfScoreLabel } from "./Labels/GolfScoreLabel";

export type ScorecardColumn = {
  title: keyof StringTable;
  /** Also read out by screen readers. */
  text(row: ScorecardHole): string;
  /** Only if the column shows more than a text. */
  draw?(row: ScorecardHole): ReactNode;
  /** The number that is added up below the holes. */
  count?(row: ScorecardHole): number;
};

/**
 * Without `count`, since the Stableford list shows par but does not add it up.
 */
const par: ScorecardColumn = {
  title: "golf_activity_detail_page__score_tab_header_par",
  text: (row) => String(row.par),
};

const greens: ScorecardColumn = {
  title: "golf_activity_detail_page__score_tab_header_gir",
  text: ({ isGir }) => (isGir ? "✓" : "–"),
  // False leaves the cell empty if the green was missed; the dash in `text` is then just read out.
  draw: ({ isGir }) => isGir && <Image source={golfPictures.check} />,
};

const score: ScorecardColumn = {
  title: "golf_activity_detail_page__score_tab_header_score",
  text: ({ scoreText }) => scoreText,
  draw: ({ scoreText, scoreType }) => <GolfScoreLabel text={scoreText} type={scoreType} />,
  count: (row) => row.score,
};

/**
 * From left to right. Titles must not repeat within a list, as they serve as keys.
 */
export const scorecardColumns: ScorecardColumn[] = [
  { ...par, count: (row) => row.par },
  {
    title: "golf_activity_detail_page__score_tab_header_tee",
    // The unit is spoken, while the drawn label shows the bare number.
    text: ({ tee, unitLabel }) => `${tee} ${unitLabel}`,
    draw: ({ tee, teeDirection }) => <GolfFairwayLabel text={String(tee)} type={teeDirection} />,
  },
  greens,
  { title: "golf_activity_detail_page__score_tab_header_putts", text: ({ puttsText }) => puttsText },
  score,
];

/**
 * A green counts 1, so 7 greens in 18 holes add up to 7.
 */
export const stablefordColumns: ScorecardColumn[] = [
  { ...greens, count: ({ isGir }) => (isGir ? 1 : 0) },
  par,
  {
    title: "golf_activity_detail_page__score_tab_header_adj_par",
    text: ({ adjustedPar }) => String(adjustedPar ?? "-"),
  },
  score,
  {
    title: "golf_activity_detail_page__score_tab_header_points",
    text: ({ points }) => String(points ?? "-"),
    // A hole without points shows a dash but adds 0, which keeps the sum a number.
    count: ({ points }) => points ?? 0,
  },
];
