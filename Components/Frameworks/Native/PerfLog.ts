/*
 * Forwards measurements to the native performance logger without testing for a build type itself,
 * so callers must decide when to measure.
 */
import { KinetraPerformanceLogger } from "./KinetraPerformanceLogger";

/** Measurements of speed, in test builds only. */
export const PerfLog = {
  NATIVE_EVENTS: KinetraPerformanceLogger.NATIVE_EVENTS,
  startRecordDuration: (tag: string) => KinetraPerformanceLogger.startRecordDuration(tag),
  stopRecordDuration: (tag: string) => KinetraPerformanceLogger.stopRecordDuration(tag),
  captureRuntimeInfo: (tag: string) => KinetraPerformanceLogger.captureRuntimeInfo(tag),
};
