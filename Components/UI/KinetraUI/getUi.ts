import type { AppImpl } from "@framework";
import type { KinetraUI } from "./KinetraUI";

/** The framework's type has only what the framework needs. This is all of it. */
export const getUi = (app: AppImpl) => app.getUi() as KinetraUI;
