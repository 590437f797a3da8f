import type { Routes } from "../server/routes";
import { analyticsRoutes } from "./analytics";
import { coordinateRoutes } from "./coordinates";
import { customerCareRoutes } from "./customerCare";
import { placeRoutes } from "./places";
import { siteRoutes } from "./sites";

/** Services of others that the app uses. */
export const outsideRoutes: Routes = {
  ...analyticsRoutes,
  ...customerCareRoutes,
  ...coordinateRoutes,
  ...placeRoutes,
  ...siteRoutes,
};
