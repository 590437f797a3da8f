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

/** Newest first, until one has used the press up; true when one has. */
export const callBackHandlers = () => handlers.some(({ handler }) => handler());
