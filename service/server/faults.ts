import { type Answer, html, refusedWith, tokenRefused } from "./answers";
import type { Call } from "./Call";

/** What goes wrong with the requests whose path begins with `path`. */
export type Fault = {
  path: string;
  method?: string;
  /** How often; always, when left out. */
  times?: number;
  /** Milliseconds before the answer. */
  delay?: number;
  /** "refuse": the token; "page": a web page instead of the answer; "cut": the connection breaks halfway. */
  effect?: "fail" | "refuse" | "page" | "cut";
  /** Refuses with this code, be it one of the service's own or one that nobody knows. */
  code?: string;
};

const replacements: Partial<Record<NonNullable<Fault["effect"]>, Answer>> = {
  fail: { status: 500 },
  refuse: tokenRefused,
  page: html("<!doctype html><title>Sign in</title><p>Welcome to this network. Please sign in."),
};

/** What is answered in place of the truth, if anything is. */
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

  /** The first that concerns the call; counts as one of its times. */
  take({ method, url }: Call): Fault | undefined {
    const fault = this.list.find(
      (fault) =>
        url.pathname.startsWith(fault.path) && (fault.method ?? method) === method && fault.times !== 0,
    );
    if (fault?.times) fault.times--;
    return fault;
  }
}
