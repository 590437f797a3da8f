import { phone } from "../controls";
import { keptFacts } from "../keptFacts";

export type CrashFrame = { fileName: string; lineNumber: number; columnNumber: number; functionName: string };
type CrashReport = {
  name: string;
  reason: string;
  frames: CrashFrame[];
  screen: string;
  time: string;
};

const ENABLED = "crashReports.enabled";
const REPORTS = "crashReports";
const KEPT = 20;

const crashedBefore = keptFacts.read("crashed", false);
keptFacts.write("crashed", false);

let screen = "";
const isEnabled = async () => keptFacts.read(ENABLED, false);

export const NativeFabricModule = {
  async setAnalyticsAndCrashlyticsEnabled(enabled: boolean) {
    keptFacts.write(ENABLED, enabled);
  },
  isAnalyticsAndCrashlyticsEnabled: isEnabled,
  isCrashlyticsEnabled: isEnabled,
  detectCrashForLastExecution: async () => crashedBefore || phone.state.crashed,
  setCurrentScreen(name: string) {
    screen = name;
  },
  /** Crash reports are kept on the phone, because there is no service for them. */
  recordCustomException(name: string, reason: string, frames: CrashFrame[]) {
    const report: CrashReport = { name, reason, frames, screen, time: new Date().toISOString() };
    keptFacts.write(REPORTS, [report, ...keptFacts.read<CrashReport[]>(REPORTS, [])].slice(0, KEPT));
  },
};
