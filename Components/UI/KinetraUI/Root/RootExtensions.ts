import type { ReactNode } from "react";

/** Draws itself outside the screens: behind them, unseen, or above them and below every prompt. */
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

  /** It is drawn with the next change. */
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
