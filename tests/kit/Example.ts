import type { ReactNode } from "react";

/** A control in one of its states. */
export type Example = {
  name: string;
  element: ReactNode;
  /** Shown on the dark background of the app's screens. */
  isDark?: boolean;
};
