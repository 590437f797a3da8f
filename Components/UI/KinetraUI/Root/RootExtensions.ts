import type { ReactNode } from "react";

/**
 * Something that is drawn outside the screens. If it is hidden it lies behind them, else above them but below
 * prompts.
 */
export interface RootExtension<State = unknown> {
  renderRootExtension(state: State | undefined): ReactNode;
  isHidden?(): boolean;
}

type Entry = { extension: RootExtension; state?: unknown };

export class RootExtensions {
  private entries: readonly Entry[] = [];

  constructor(private readonly onChange: () => void) {}

  all() {
    return this.entries;
  }

  /** Becomes visible with the next update. */
  addRootExtension(extension: RootExtension) {
    if (!this.has(extension)) this.entries = [...this.entries, { extension }];
  }

  removeRootExtension(extension: RootExtension) {
    if (!this.has(extension)) return;
    this.entries = this.entries.filter((entry) => entry.extension !== extension);
    this.onChange();
  }

  setRootExtensionState<State>(extension: RootExtension<State>, state: State | undefined) {
    if (!this.has(extension)) return;
    this.entries = this.entries.map((entry) =>
      entry.extension === extension ? { extension: entry.extension, state } : entry,
    );
    this.onChange();
  }

  private has(extension: RootExtension<never>) {
    return this.entries.some((entry) => entry.extension === extension);
  }
}
