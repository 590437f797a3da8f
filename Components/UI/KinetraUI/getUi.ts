import type { AppImpl } from "@framework";
import type { KinetraUI } from "./KinetraUI";

/** The framework knows of its screens only what it needs itself; other screens see all of it. */
export const getUi = (app: AppImpl) => app.getUi() as KinetraUI;
