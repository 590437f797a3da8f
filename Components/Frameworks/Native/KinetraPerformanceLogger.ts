/*
 * Gives typed access to the native recorder of durations and runtime information, which returns no
 * results.
 */
import { NativeModules } from "react-native";

type PerformanceLogger = {
  NATIVE_EVENTS: { APP_STARTUP: string };
  startRecordDuration(name: string): void;
  stopRecordDuration(name: string): void;
  captureRuntimeInfo(info: unknown): void;
};

export const KinetraPerformanceLogger: PerformanceLogger = NativeModules.KinetraPerformanceLogger;
