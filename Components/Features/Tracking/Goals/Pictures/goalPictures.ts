import type { Picture } from "@framework";
import fitnessPoints from "./fitnessPoints.svg";

export const goalPictures = {
  /** Shows the 100 points of a day, and the 500 for a star. */
  fitness_points: { uri: fitnessPoints, width: 280, height: 110 } satisfies Picture,
};
