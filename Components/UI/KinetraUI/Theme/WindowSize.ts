import { createContext } from "react";
import { Dimensions } from "react-native";

/** A change redraws every view, so views can rely on `Theme.screenWidth()` and the like. */
export const WindowSize = createContext(Dimensions.get("window"));
