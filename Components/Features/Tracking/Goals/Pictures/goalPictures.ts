import type { Picture } from "@framework";
import fitnessPoints from "./fitnessPoints.svg";

export const goalPictures = {
  /** 100 points a day, and the 500 that earn a star. */
  fitness_points: { uri: fitnessPoints, width: 280, height: 110 } satisfies Picture,
};
