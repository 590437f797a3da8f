/*
 * Colours one people glyph for the cohort texts: medals for the three medal tiers and the average
 * one, plain gray and white icons for small or above-average use.
 */
import { icon } from "@framework";
import people from "@phosphor-icons/core/assets/fill/users-three-fill.svg?raw";
import { Theme } from "@ui/Theme/Theme";
import { medal } from "../Sports/sportPictures";

const { gold, silver, bronze } = Theme.colors.medalColors;

export const cohortPictures = {
  ic_cohort_gold_40: medal(people, gold),
  ic_cohort_silver_40: medal(people, silver),
  ic_cohort_bronze_40: medal(people, bronze),
  ic_cohort_average_40: medal(people, "#8aa00f"),
  ic_cohort_dark_gray24: icon(people, "#444444"),
  ic_cohort_white: icon(people, "#ffffff"),
};
