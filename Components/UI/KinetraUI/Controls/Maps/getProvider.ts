import type { MapProvider } from "#phone/map";
import { getPlatform } from "#phone/platform";

/** On iOS the standard maps also cover China. */
export const getProvider = (mapSource?: string): MapProvider =>
  mapSource === "chinese" && getPlatform() === "android" ? "chinese" : "standard";
