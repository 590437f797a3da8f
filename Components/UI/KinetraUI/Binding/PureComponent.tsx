import { Component } from "react";
import { Log } from "../../../Frameworks";

const TAG = "PureComponent";

const changedKeys = (before: object, after: object) => {
  const old = before as Record<string, unknown>;
  return Object.entries(after)
    .filter(([key, value]) => !Object.is(value, old[key]))
    .map(([key]) => key);
};

const differs = (before: object | null, after: object | null) => {
  if (!before || !after) return before !== after;
  return Object.keys(before).length !== Object.keys(after).length || changedKeys(before, after).length > 0;
};

/** The base of every view: draws again only when a property or a state field is another one. */
export class PureComponent<Props extends object = object, State extends object = object> extends Component<
  Props,
  State
> {
  private logsPropChanges = Log.D;
  private logsStateChanges = Log.D;

  override shouldComponentUpdate(nextProps: Props, nextState: State) {
    const isDue = differs(this.props, nextProps) || differs(this.state, nextState);
    if (isDue && Log.D) this.logChanges(nextProps, nextState);
    return isDue;
  }

  setLogChanges({ stateChanges, propChanges }: { stateChanges?: boolean; propChanges?: boolean }) {
    this.logsStateChanges = stateChanges ?? this.logsStateChanges;
    this.logsPropChanges = propChanges ?? this.logsPropChanges;
  }

  componentWillRender() {
    if (Log.D) Log.d(TAG, `${this.constructor.name} is rendering`);
  }

  private logChanges(nextProps: Props, nextState: State) {
    const log = (keys: string[], kind: string) => {
      for (const key of keys) Log.d(TAG, `${this.constructor.name} '${key}' changed in ${kind}`);
    };
    if (this.logsPropChanges) log(changedKeys(this.props, nextProps), "props");
    if (this.logsStateChanges && nextState) log(changedKeys(this.state ?? {}, nextState), "state");
  }
}
