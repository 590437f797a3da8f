import { Log } from "@framework";
import { Component } from "react";
import { WindowSize } from "../Theme/WindowSize";

const TAG = "PureComponent";

/** Style lists are new arrays at each drawing, mostly with the same styles in them. */
function isSameStyle(one: unknown, other: unknown): boolean {
  if (!Array.isArray(one) || !Array.isArray(other)) return one === other;
  return one.length === other.length && one.every((style, index) => isSameStyle(style, other[index]));
}

function hasChanged(key: string, before: object, after: object) {
  const old = before as Record<string, unknown>;
  const { [key]: value } = after as Record<string, unknown>;
  if (Object.is(old[key], value)) return !Object.hasOwn(old, key);
  // In a state, `props` only remembers what the state was computed from.
  if (key === "props") return false;
  return !/style$/i.test(key) || !isSameStyle(old[key], value);
}

function differs(before: object | null, after: object | null) {
  if (before === after) return false;
  if (!before || !after) return true;
  const keys = Object.keys(after);
  return keys.length !== Object.keys(before).length || keys.some((key) => hasChanged(key, before, after));
}

/** Base class of all views. Redraws only if a prop, a field of the state or the window's size has changed. */
export class PureComponent<Props extends object = object, State extends object = object> extends Component<
  Props,
  State
> {
  static override contextType = WindowSize;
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
    const log = (before: object, after: object, kind: string) => {
      for (const key of Object.keys(after).filter((one) => hasChanged(one, before, after)))
        Log.d(TAG, `${this.constructor.name} '${key}' changed in ${kind}`);
    };
    if (this.logsPropChanges) log(this.props, nextProps, "props");
    if (this.logsStateChanges && nextState) log(this.state ?? {}, nextState, "state");
  }
}
