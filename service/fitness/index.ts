import type { Routes } from "../server/routes";
import { activityRoutes } from "./activities";
import { configurationRoutes } from "./configuration";
import { goalRoutes } from "./goals";
import { profileRoutes } from "./profile";
import { signInRoutes } from "./signIn";
import { socialRoutes } from "./social";
import { trailRoutes } from "./trails";
import { trainingRoutes } from "./training";
import { uploadRoutes } from "./uploads";

/** The fitness web service. */
export const fitnessRoutes: Routes = {
  ...configurationRoutes,
  ...signInRoutes,
  ...profileRoutes,
  ...activityRoutes,
  ...goalRoutes,
  ...trailRoutes,
  ...trainingRoutes,
  ...socialRoutes,
  ...uploadRoutes,
};
