import type { AppImpl } from "@framework/Application/AppImpl";

/** The activity types of a sport's group; "start-stop" is whatever was started and stopped on a device. */
export const getActivityTypeIdsForType = (app: AppImpl, group: string): number[] =>
  app
    .getFeatures(["activity"])
    .filter((feature) => group === "start-stop" || feature.getActivityGroup?.() === group)
    .flatMap((feature) => feature.getActivityIds?.() ?? []);
