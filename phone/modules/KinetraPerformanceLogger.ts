const APP_STARTUP = "AppStartup";
const started = new Map<string, number>([[APP_STARTUP, 0]]);

/** Writes measurements to the browser's performance timeline. */
export const KinetraPerformanceLogger = {
  NATIVE_EVENTS: { APP_STARTUP },

  startRecordDuration(name: string) {
    started.set(name, performance.now());
  },
  stopRecordDuration(name: string) {
    const start = started.get(name);
    if (start === undefined) return;
    started.delete(name);
    performance.measure(name, { start });
  },
  captureRuntimeInfo(name: string) {
    const { memory } = performance as Performance & { memory?: { usedJSHeapSize: number } };
    performance.mark(name, { detail: { usedMemory: memory?.usedJSHeapSize } });
  },
};
