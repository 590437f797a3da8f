type Handler = () => boolean | null | undefined;

let handlers: { handler: Handler }[] = [];

export function addBackHandler(_event: "hardwareBackPress", handler: Handler) {
  const entry = { handler };
  handlers = [entry, ...handlers];
  return {
    remove() {
      handlers = handlers.filter((other) => other !== entry);
    },
  };
}

/** Calls the newest handler first, until one returns true. */
export const callBackHandlers = () => handlers.some(({ handler }) => handler());
