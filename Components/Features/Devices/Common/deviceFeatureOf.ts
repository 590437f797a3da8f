/*
 * Finds the feature by the type's description alone. Callers must handle undefined.
 */
import type { AppImpl, DeviceType } from "@framework";
import type { DeviceFeature } from "@ui/DeviceFeature";

export const deviceFeatureOf = (app: AppImpl, { description }: Pick<DeviceType, "description">) =>
  app.getDeviceFeatureByTypeDescription(description) as DeviceFeature | undefined;
