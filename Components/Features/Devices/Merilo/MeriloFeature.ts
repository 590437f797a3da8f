import { type AppImpl, MERILO_DEVICE_TYPE } from "@framework";
import { BaseDeviceFeature } from "../Common/BaseDeviceFeature";
import { bands } from "./bands";

export const newMeriloFeature = ({ app }: { app: AppImpl }) =>
  new BaseDeviceFeature({
    app,
    identifier: "merilofeature",
    deviceType: MERILO_DEVICE_TYPE,
    family: bands,
  });
