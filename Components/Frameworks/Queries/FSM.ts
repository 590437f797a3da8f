/*
 * Runs a state machine whose states list their transitions and do their work in `onEnter`.
 * `moveByInput` picks the next state by the input, while `moveTo` goes to the given state without
 * consulting the transitions.
 */
import { Log } from "../Native/Log";

export type Transition<Id extends string, Input> = {
  to: Id;
  shouldMoveByInput?(input: Input | null | undefined): boolean;
};

type StateSpec<Id extends string, Input> = {
  transitions: Transition<Id, Input>[];
  onEnter(input?: Input | null): unknown;
};

export class FSM<Id extends string, Input> {
  private current: Id | null = null;

  constructor(
    private readonly spec: Record<Id, StateSpec<Id, Input>>,
    private readonly name: string,
  ) {}

  moveTo(id: Id, input?: Input | null) {
    if (Log.D) Log.d("FSM", `${this.name}: ${this.current} -> ${id}`);
    // Set before `onEnter`, which may itself move on to another state.
    this.current = id;
    this.spec[id].onEnter(input);
  }

  canMoveTo(id: Id) {
    return this.transitions().some(({ to }) => to === id);
  }

  currentStateId(): Id | null {
    return this.current;
  }

  moveByInput(input?: Input | null) {
    // The first match wins, so the order of transitions matters. One without `shouldMoveByInput`
    // is never chosen here.
    const next = this.transitions().find((transition) => transition.shouldMoveByInput?.(input));
    if (next) this.moveTo(next.to, input);
  }

  private transitions(): Transition<Id, Input>[] {
    return this.current === null ? [] : this.spec[this.current].transitions;
  }
}

export const newFSM = <Id extends string, Input>(spec: Record<Id, StateSpec<Id, Input>>, name: string) =>
  new FSM(spec, name);
