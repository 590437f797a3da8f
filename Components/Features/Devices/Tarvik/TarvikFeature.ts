/*
 * Makes the features for two watch device types. Both get the same watches object, so a change to
 * that family reaches both, and only the identifier and the device type tell them apart.
 */
import { type AppImpl, FAIRLO_DEVICE_TYPE, TARVIK_DEVICE_TYPE } from "@framework";
import { FamilyFeature } from "../Common/FamilyFeature";
import { watches } from "./watches";

type Parts = { app: AppImpl };

export const newTarvikFeature = ({ app }: Parts) =>
  new FamilyFeature({
    app,
    identifier: "tarvikfeature",
    deviceType: TARVIK_DEVICE_TYPE,
    family: watches,
  });

/** The golf watch looks and behaves like the other watches. */
export const newFairloFeature = ({ app }: Parts) =>
  new FamilyFeature({
    app,
    identifier: "fairlofeature",
    deviceType: FAIRLO_DEVICE_TYPE,
    family: watches,
  });
