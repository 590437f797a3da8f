/**
 * Calls listeners by event name, in the order they were added. Each registration is an entry of
 * its own, so a listener added twice is called twice and removed separately. Emitting goes through
 * a copy, so listeners may add or remove others meanwhile.
 */
type Subscription = { remove(): void };
// biome-ignore lint/suspicious/noExplicitAny: each event has its own payload
type Listener = (...payload: any[]) => void;

export function createEmitter() {
  const listeners = new Map<string, Set<{ listener: Listener; context: unknown }>>();
  return {
    addListener(name: string, listener: Listener, context?: unknown): Subscription {
      const entry = { listener, context };
      const those = listeners.get(name) ?? new Set();
      listeners.set(name, those.add(entry));
      return { remove: () => void those.delete(entry) };
    },
    emit(name: string, ...payload: unknown[]) {
      for (const { listener, context } of [...(listeners.get(name) ?? [])]) listener.apply(context, payload);
    },
    removeAllListeners(name?: string) {
      if (name === undefined) listeners.clear();
      else listeners.delete(name);
    },
  };
}
