import WebInteractions from "react-native-web/dist/modules/InteractionManager";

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
