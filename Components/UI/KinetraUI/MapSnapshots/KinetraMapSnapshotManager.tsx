/*
 * Turns queued requests for route maps into picture files, using a single map that stays mounted.
 * A request is answered from the store if possible; otherwise the state machine renders the first
 * in the queue, takes the snapshot, notifies the caller and goes on to the next or to idle. The
 * map is drawn as a root extension, and `onMapReady` and `onMapDrawn` together decide when the
 * snapshot may be taken. `queue[0]` must stay in place from rendering until `notify` removes it.
 */
import { type AppImpl, type FSM, Log, newFSM } from "@framework";
import type { StaticMapHandle } from "@ui/Controls/Maps/KinetraStaticMap";
import { type ComponentType, createRef, type ReactNode, useLayoutEffect } from "react";
import type { RootExtension, RootExtensions } from "../Root/RootExtensions";
import { Theme } from "../Theme/Theme";
import type { MapSnapshotProps, StaticMapProps } from "./MapSnapshotProps";

type Callback = (path: string) => void;
/**
 * A null callback marks a cancelled request.
 */
type Request = { props: MapSnapshotProps; callback: Callback | null };
type State = "idle" | "rendering" | "snapshotting" | "notifying";
type StaticMap = ComponentType<StaticMapProps>;
type Parts = { app: AppImpl; extensions: RootExtensions; staticMap: StaticMap };

const TAG = "KinetraMapSnapshotManager";
const PICTURE_VERSION = 1;

/**
 * The id `a` is stored as `a_v1`. Raising `PICTURE_VERSION` makes the lookups miss older pictures,
 * so that they are drawn again.
 */
const keyOf = (id: string) => `${id}_v${PICTURE_VERSION}`;

type DrawingProps = { of: MapSnapshotProps; onDrawn(): void; children: ReactNode };

/** Calls `onDrawn` when the map for a new request has been drawn. */
function Drawing({ of, onDrawn, children }: DrawingProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: each request is drawn anew
  useLayoutEffect(onDrawn, [of]);
  return children;
}

/** Makes pictures of route maps. One map, hidden behind the screens, draws them one after the other. */
export class KinetraMapSnapshotManager implements RootExtension<MapSnapshotProps> {
  private readonly app: AppImpl;
  private readonly extensions: RootExtensions;
  private readonly StaticMap: StaticMap;
  private readonly map = createRef<StaticMapHandle>();
  private readonly machine: FSM<State, string>;
  /** The first request is being drawn. */
  private queue: Request[] = [];
  private isMapReady = false;

  constructor({ app, extensions, staticMap }: Parts) {
    this.app = app;
    this.extensions = extensions;
    this.StaticMap = staticMap;
    extensions.addRootExtension(this);
    this.machine = newFSM<State, string>(
      {
        idle: { transitions: [{ to: "rendering" }], onEnter: () => this.log("idle") },
        rendering: { transitions: [{ to: "snapshotting" }], onEnter: () => this.renderMap() },
        snapshotting: { transitions: [{ to: "notifying" }], onEnter: () => void this.takeSnapshot() },
        notifying: {
          transitions: [{ to: "idle" }, { to: "rendering" }],
          onEnter: (path) => this.notify(path ?? ""),
        },
      },
      "mapsnapshotmanager",
    );
    // `requestMapSnapshot` starts the machine only from idle, so it has to be there before the
    // first request.
    this.machine.moveTo("idle");
  }

  readonly requestMapSnapshot = async (props: MapSnapshotProps, callback: Callback) => {
    const path = await this.app.getActivityManager().getActivityMapSnapshot(keyOf(props.id));
    if (path) return callback(path);
    // A waiting request keeps its place but gets the new props and callback; the old callback is
    // not called. If the id is unknown (-1) or is being drawn (0), the request joins the end.
    const position = this.queue.findIndex((request) => request.props.id === props.id);
    // The first request is already being drawn and cannot be replaced.
    if (position > 0) this.queue[position] = { props, callback };
    else this.queue.push({ props, callback });
    // In the other states `notify` will find the new request when the current one is done.
    if (this.machine.currentStateId() === "idle") this.machine.moveTo("rendering");
  };

  readonly cancelMapSnapshot = (id: string) => {
    const request = this.queue.find(({ props }) => props.id === id);
    // The entry stays in the queue, because it may be the one being drawn. `notify` skips the
    // callback and drops cancelled requests that are still waiting.
    if (request) request.callback = null;
  };

  isHidden() {
    return true;
  }

  renderRootExtension(props: MapSnapshotProps | undefined): ReactNode {
    if (!props) return null;
    const { StaticMap } = this;
    // The constant key keeps the same map mounted from one request to the next, which `isMapReady`
    // relies on: it is set once and not cleared.
    return (
      <Drawing key="mapsnapshot" of={props} onDrawn={this.onMapDrawn}>
        <StaticMap
          {...props}
          ref={this.map}
          style={[props.style, { marginTop: Theme.contentVerticalOffset, opacity: 0 }]}
          onMapReady={this.onMapReady}
        />
      </Drawing>
    );
  }

  private readonly onMapReady = () => {
    if (this.isMapReady) return;
    this.isMapReady = true;
    // The map can be ready before the route is drawn. Then `onMapDrawn` continues.
    if (this.map.current) this.machine.moveTo("snapshotting");
  };

  private readonly onMapDrawn = () => {
    // On the first drawing the map may not be ready yet, and `onMapReady` continues later. For the
    // following requests it is ready, so this is what moves the machine on.
    if (this.isMapReady) this.machine.moveTo("snapshotting");
  };

  private renderMap() {
    this.log("rendering");
    // The copy matters: `Drawing` compares `of` by identity, so a new object makes its effect run
    // even if the props are equal.
    this.extensions.setRootExtensionState(this, { ...this.queue[0].props });
  }

  private async takeSnapshot() {
    this.log("snapshotting");
    const { id } = this.queue[0].props;
    let path = "";
    try {
      path = (await this.map.current?.getRef()?.takeSnapshot({})) ?? "";
    } catch (error) {
      if (Log.P) Log.p(TAG, `No picture of ${id}: ${Log.inspect(error)}`);
    }
    // If parts of the map are missing, the picture is shown but not stored.
    if (path.startsWith("file:")) void this.app.getActivityManager().putActivityMapSnapshot(keyOf(id), path);
    // Reached after a failure as well, with an empty path. Otherwise the machine would stay in
    // this state and the queue would stall.
    this.machine.moveTo("notifying", path);
  }

  private notify(path: string) {
    this.log("notifying");
    const [{ callback }, ...waiting] = this.queue;
    callback?.(path);
    // Filtered after the callback, so a request that the callback cancels is dropped too. A
    // request made by the callback is not lost: it waits for the store lookup first and joins the
    // new queue.
    this.queue = waiting.filter((request) => request.callback);
    this.machine.moveTo(this.queue.length ? "rendering" : "idle");
  }

  private log(state: State) {
    if (!Log.P) return;
    // The queue is empty in idle, so there is no first request to name.
    Log.p(TAG, state === "idle" ? state : `${state}: ${this.queue[0].props.id}`);
    Log.p(TAG, `Current queue: ${this.queue.length}`);
  }
}
