import { Log } from "../Native/Log";
import { BaseQuery, type Query, type QueryObserver } from "./Query";

type Delivery<S> = { state: S; waiting: QueryObserver<S>[] };

/** A state that can be observed. `setState` returns after all observers have been told, of every state in turn. */
export class Queryable<S extends object> {
  private readonly observers = new Set<QueryObserver<S>>();
  private delivery: Delivery<S>;

  constructor(
    private state: S,
    private readonly name: string,
    private readonly confidentialKeys: readonly (keyof S)[] = [],
  ) {
    this.delivery = { state, waiting: [] };
  }

  getState(): S {
    return this.state;
  }

  setState(partial: Partial<S>) {
    // If an observer changes the state, the others must first be told of the present one.
    this.deliver(this.delivery);
    this.state = { ...this.state, ...partial };
    if (Log.D) Log.d("Queryable", `${this.name} ${Log.inspect(this.withoutSecrets(partial))}`);
    this.delivery = { state: this.state, waiting: [...this.observers] };
    this.deliver(this.delivery);
  }

  query(): Query<S> {
    return new BaseQuery<S>(
      (observer) => {
        this.observers.add(observer);
        observer.changed(this.state);
      },
      (observer) => this.observers.delete(observer),
    );
  }

  private deliver({ state, waiting }: Delivery<S>) {
    for (let observer = waiting.shift(); observer; observer = waiting.shift())
      if (this.observers.has(observer)) observer.changed(state);
  }

  private withoutSecrets(partial: Partial<S>) {
    const shown: Partial<S> = { ...partial };
    for (const key of this.confidentialKeys) delete shown[key];
    return shown;
  }
}

export const newQueryable = <S extends object>(
  initialState: S,
  name: string,
  confidentialKeys?: readonly (keyof S)[],
) => new Queryable(initialState, name, confidentialKeys);
