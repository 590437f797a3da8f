/*
 * Types the native crash reporter: consent, the current screen and the recording of errors.
 * `recordCustomException` returns no promise, so its caller cannot wait for the delivery of a
 * report.
 */
import { NativeModules } from "react-native";

export type CrashFrame = { fileName: string; lineNumber: number; columnNumber: number; functionName: string };

type CrashReporter = {
  setAnalyticsAndCrashlyticsEnabled(enabled: boolean): Promise<void>;
  isAnalyticsAndCrashlyticsEnabled(): Promise<boolean>;
  isCrashlyticsEnabled(): Promise<boolean>;
  detectCrashForLastExecution(): Promise<boolean>;
  setCurrentScreen(name: string): void;
  recordCustomException(name: string, reason: string, frames: CrashFrame[]): void;
};

export const NativeFabricModule: CrashReporter = NativeModules.NativeFabricModule;
