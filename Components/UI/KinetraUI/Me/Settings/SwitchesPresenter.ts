/*
 * Keeps one ChangeMark per switch and ties a running change to it. Subclasses read a mark's type
 * through decorationOf when they draw, and pass the promise of a change to follow.
 */
import type { AppImpl, ChangeOutcome } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { ChangeMark } from "@ui/Controls/Lists/ChangeMark";
import { tellFailedChange } from "@ui/tellFailedChange";

/** A page of switches, each of which shows how its own change goes. */
export abstract class SwitchesPresenter<
  Name extends string,
  Props extends object,
> extends BasePresenter<Props> {
  private readonly marks: Record<Name, ChangeMark>;

  constructor(app: AppImpl, names: Name[]) {
    super({ app });
    // Built after super, because each mark is handed this.present.
    this.marks = Object.fromEntries(
      names.map((name) => [name, new ChangeMark(this.present)]),
    ) as typeof this.marks;
  }

  protected decorationOf(name: Name) {
    return this.marks[name].type;
  }

  protected async follow(name: Name, change: Promise<ChangeOutcome>) {
    await this.marks[name].follow(change);
    // Checked after the wait, since the user may leave meanwhile. With no view there is no row to
    // show the outcome, so tellFailedChange gets it.
    const isLeft = !this.view;
    if (isLeft) await tellFailedChange(this.app, change);
  }
}
