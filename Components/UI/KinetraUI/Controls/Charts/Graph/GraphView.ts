import { AT_REST, type Viewport } from "./viewport";

export type GraphViewState = { viewport: Viewport; hasLens: boolean };

/**
 * The part of a graph that is in view. Changes are collected and drawn once for each frame, and only by
 * components that depend on them.
 */
export class GraphView {
  private state: GraphViewState = { viewport: AT_REST, hasLens: false };
  private readonly listeners = new Set<() => void>();

  get = () => this.state;

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  set(change: Partial<GraphViewState>) {
    this.state = { ...this.state, ...change };
    for (const listener of this.listeners) listener();
  }
}
