import { NativeModules } from "react-native";
import { newNativeDaemon } from "./newNativeDaemon";

/** The real daemon. */
export const KinetraDaemon = newNativeDaemon(NativeModules.KinetraDaemon, "KinetraDaemon");
