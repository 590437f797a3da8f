import type { ChangeOutcome } from "@framework";
import type { DecorationType } from "./StatusMark";

/** The mark beside a switch: a spinner during a change, then a tick or a cross until the next change. */
export class ChangeMark {
  type: DecorationType | null = null;
  private last: Promise<ChangeOutcome> | null = null;

  constructor(private readonly redraw: () => void) {}

  async follow(change: Promise<ChangeOutcome>) {
    this.last = change;
    this.show("spinner");
    const failure = await change;
    if (this.last === change) this.show(failure ? "redCross-mark" : "tick-mark");
  }

  private show(type: DecorationType) {
    this.type = type;
    this.redraw();
  }
}
