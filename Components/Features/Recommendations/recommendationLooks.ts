/*
 * Gives each recommendation type an icon, a figure and a colour; be_active has a look of its own,
 * with a flag, and the other types share the one with a star.
 */
import { icon, type Picture, type RecommendationType } from "@framework";
import flagIcon from "@phosphor-icons/core/regular/flag-pennant.svg?raw";
import starIcon from "@phosphor-icons/core/regular/star.svg?raw";
import { arms, bear } from "@ui/Pictures/bear";
import { drawing } from "@ui/Pictures/drawing";
import { at, flag, star } from "@ui/Pictures/pieces";

type Look = { icon: Picture; figure: Picture; color: string };

const GRAY = "#757575";

/**
 * The thing comes after the bear in the markup, so it is painted on top where they overlap.
 */
const figure = (thing: string) =>
  drawing(at(-12, 12, bear(arms.waving)) + thing, { width: 150, height: 190, scale: 0.6 });

const active: Look = { icon: icon(flagIcon, GRAY), figure: figure(at(44, 2, flag())), color: "#08b26b" };
const improving: Look = {
  icon: icon(starIcon, GRAY),
  figure: figure(at(48, -22, star(20))),
  color: "#ff00a5",
};

/**
 * The Record type makes a new RecommendationType fail to compile until it has a look here.
 */
export const recommendationLooks: Record<RecommendationType, Look> = {
  be_active: active,
  improve: improving,
  run_for_better_fitness: improving,
  run_for_better_vo2max: improving,
};
