import { KinetraPerformanceLogger } from "./KinetraPerformanceLogger";

/** Durations and run-time figures that test builds measure. */
export const PerfLog = {
  NATIVE_EVENTS: KinetraPerformanceLogger.NATIVE_EVENTS,
  startRecordDuration: (tag: string) => KinetraPerformanceLogger.startRecordDuration(tag),
  stopRecordDuration: (tag: string) => KinetraPerformanceLogger.stopRecordDuration(tag),
  captureRuntimeInfo: (tag: string) => KinetraPerformanceLogger.captureRuntimeInfo(tag),
};
