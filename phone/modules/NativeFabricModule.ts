import { memory } from "../memory";

export type CrashFrame = { fileName: string; lineNumber: number; columnNumber: number; functionName: string };
export type CrashReport = {
  name: string;
  reason: string;
  frames: CrashFrame[];
  screen: string;
  time: string;
};

const ENABLED = "crashReports.enabled";
const REPORTS = "crashReports";
const KEPT = 20;

const crashedBefore = memory.read("crashed", false);
memory.write("crashed", false);

let screen = "";
const isEnabled = async () => memory.read(ENABLED, false);

export const NativeFabricModule = {
  async setAnalyticsAndCrashlyticsEnabled(enabled: boolean) {
    memory.write(ENABLED, enabled);
  },
  isAnalyticsAndCrashlyticsEnabled: isEnabled,
  isCrashlyticsEnabled: isEnabled,
  detectCrashForLastExecution: async () => crashedBefore,
  setCurrentScreen(name: string) {
    screen = name;
  },
  /** Reports stay on the phone: there is nobody to send them to. */
  recordCustomException(name: string, reason: string, frames: CrashFrame[]) {
    const report: CrashReport = { name, reason, frames, screen, time: new Date().toISOString() };
    memory.write(REPORTS, [report, ...memory.read<CrashReport[]>(REPORTS, [])].slice(0, KEPT));
  },
};
