// Not part of the toolkit's public API. If an update changes it, animation.test.tsx fails.
import WebInteractions from "react-native-web/dist/modules/InteractionManager";

const LONGEST_WAIT = 50;
const { requestIdleCallback } = window;

// After a click Chromium may call no idle callbacks until the mouse moves again.
if (requestIdleCallback)
  window.requestIdleCallback = (task, options) =>
    requestIdleCallback(task, { timeout: LONGEST_WAIT, ...options });

type Task = (() => unknown) | { run?(): unknown; gen?(): Promise<unknown> };

const run = (task?: Task) => (typeof task === "function" ? task() : (task?.run ?? task?.gen)?.());

export const InteractionManager = {
  createInteractionHandle: (): number => WebInteractions.createInteractionHandle(),
  clearInteractionHandle: (handle: number): void => WebInteractions.clearInteractionHandle(handle),

  runAfterInteractions(task?: Task) {
    let cancel = () => {};
    const quiet = new Promise<void>((resolve) => {
      ({ cancel } = WebInteractions.runAfterInteractions(resolve));
    });
    const done = quiet.then(() => run(task));
    // biome-ignore lint/suspicious/noThenProperty: the phone's own object can be awaited
    return { then: done.then.bind(done), done: done.then.bind(done), cancel: () => cancel() };
  },
};
