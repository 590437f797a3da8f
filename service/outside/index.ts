import type { Routes } from "../server/routes";
import { analyticsRoutes } from "./analytics";
import { coordinateRoutes } from "./coordinates";
import { customerCareRoutes } from "./customerCare";
import { placeRoutes } from "./places";
import { siteRoutes } from "./sites";

/** What the app talks to besides its own web service. */
export const outsideRoutes: Routes = {
  ...analyticsRoutes,
  ...customerCareRoutes,
  ...coordinateRoutes,
  ...placeRoutes,
  ...siteRoutes,
};
