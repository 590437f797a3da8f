/*
 * Ties the band family's texts, traits and pictures to its device type in a FamilyFeature.
 */
import { type AppImpl, MERILO_DEVICE_TYPE } from "@framework";
import { FamilyFeature } from "../Common/FamilyFeature";
import { bands } from "./bands";

export const newMeriloFeature = ({ app }: { app: AppImpl }) =>
  new FamilyFeature({
    app,
    identifier: "merilofeature",
    deviceType: MERILO_DEVICE_TYPE,
    family: bands,
  });
