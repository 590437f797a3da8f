/*
 * Gives typed access to the native rating dialog, whose request returns no outcome.
 */
import { NativeModules } from "react-native";

type RatingDialog = {
  isNativeRatingAvailable(): Promise<boolean>;
  requestNativeRating(): void;
};

export const NativeRatingModule: RatingDialog = NativeModules.NativeRatingModule;
