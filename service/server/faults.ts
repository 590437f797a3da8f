import { type Answer, html, refusedWith, tokenRefused } from "./answers";
import type { Call } from "./Call";

/** What goes wrong with requests whose path begins with `path`. */
export type Fault = {
  path: string;
  method?: string;
  /** Number of requests that it affects. Default: all. */
  times?: number;
  /** Delays the answer, in milliseconds. */
  delay?: number;
  /** "refuse" refuses the token, "page" answers with a web page, "cut" interrupts the answer. */
  effect?: "fail" | "refuse" | "page" | "cut";
  /** Refuses with this error code, which may be an unknown one. */
  code?: string;
};

const replacements: Partial<Record<NonNullable<Fault["effect"]>, Answer>> = {
  fail: { status: 500 },
  refuse: tokenRefused,
  page: html("<!doctype html><title>Sign in</title><p>Welcome to this network. Please sign in."),
};

/** The answer to send in place of the real one. Undefined for a mere delay. */
export const replacementFor = ({ code, effect }: Fault) =>
  code ? refusedWith(code) : effect && replacements[effect];

export class Faults {
  private list: Fault[] = [];

  constructor(list: Fault[]) {
    this.replace(list);
  }

  replace(list: Fault[]) {
    this.list = structuredClone(list);
  }

  /** The first fault for this request. Counts it. */
  take({ method, url }: Call): Fault | undefined {
    const fault = this.list.find(
      (fault) =>
        url.pathname.startsWith(fault.path) && (fault.method ?? method) === method && fault.times !== 0,
    );
    if (fault?.times) fault.times--;
    return fault;
  }
}
