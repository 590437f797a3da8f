/*
 * Runs the snapshot manager with rendered maps and an in-memory store. `start` connects the
 * manager to a real `RootExtensions`, whose changes render the extensions again, so requests pass
 * through the same drawing steps as in the app. Two fake maps cover a map that is ready late and
 * one that is ready at once; the last test uses the real map and compares the bytes of its
 * pictures.
 */
import { newTestApp } from "@tests/newTestApp";
import { KinetraStaticMap, type StaticMapHandle } from "@ui/Controls/Maps/KinetraStaticMap";
import { Component, type ComponentType } from "react";
import { expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { files } from "#phone/files";
import { RootExtensions } from "../Root/RootExtensions";
import { KinetraMapSnapshotManager } from "./KinetraMapSnapshotManager";
import type { MapSnapshotProps, StaticMapProps } from "./MapSnapshotProps";

const corner = { lat: 0, lng: 0 };
const map = (id: string, width = 100): MapSnapshotProps => ({
  id,
  width,
  height: 100,
  boundingBox: { north_east: corner, south_west: corner },
});

/** The names of its pictures tell what the map showed. */
class TestMap extends Component<StaticMapProps> implements StaticMapHandle {
  override componentDidMount() {
    // The delay lets the route be drawn before the map is ready, so `onMapReady` has to continue.
    setTimeout(this.props.onMapReady, 20);
  }
  getRef() {
    // Read when the picture is asked for. If the map still had the props of an earlier request,
    // the file name would show it.
    const { id, width } = this.props;
    const takeSnapshot = async () => {
      if (id === "broken") throw new Error("no picture");
      // `gaps` stands for a picture with missing parts: its path does not start with `file:`, so
      // the manager hands it out without storing it.
      return `${id === "gaps" ? "data:" : "file://"}${id}-${width}.png`;
    };
    return { takeSnapshot };
  }
  override render() {
    return null;
  }
}

class ReadyMap extends TestMap {
  override componentDidMount() {
    // React calls this before it sets the map's ref. The manager therefore cannot continue here
    // and has to wait for `onMapDrawn`.
    this.props.onMapReady();
  }
}

async function start(staticMap: ComponentType<StaticMapProps> = TestMap) {
  const cache = new Map<string, string>();
  const app = newTestApp({
    getActivityManager: () => ({
      // An unknown key gives an empty path, which the manager takes as not stored.
      getActivityMapSnapshot: async (key: string) => cache.get(key) ?? "",
      putActivityMapSnapshot: async (key: string, path: string) => void cache.set(key, path),
    }),
  });
  const draw = () => extensions.all().map(({ extension, state }) => extension.renderRootExtension(state));
  const extensions = new RootExtensions(() => void screen.rerender(draw()));
  // Must come before the manager, which adds its extension when constructed: the callback above
  // uses `screen`.
  const screen = await render(null);
  const manager = new KinetraMapSnapshotManager({ app, extensions, staticMap });
  return { cache, manager };
}

test("pictures are taken one after another, kept, and given out again", async () => {
  const { cache, manager } = await start();
  const got = vi.fn();
  // Not awaited, so that the requests pile up while the first is drawn.
  for (const id of ["a", "b", "broken", "gaps", "c"]) manager.requestMapSnapshot(map(id), got);
  await vi.waitFor(() => expect(got).toHaveBeenCalledTimes(5));
  expect(got.mock.calls.flat()).toEqual([
    "file://a-100.png",
    "file://b-100.png",
    "",
    "data:gaps-100.png",
    "file://c-100.png",
  ]);
  // `broken` and `gaps` were answered but not stored.
  expect([...cache.keys()]).toEqual(["a_v1", "b_v1", "c_v1"]);
  // A path that no map here would produce proves that the next answer comes from the store.
  cache.set("a_v1", "kept.png");
  await manager.requestMapSnapshot(map("a"), got);
  expect(got).toHaveBeenLastCalledWith("kept.png");
});

test("a map that is ready at once gives every request its own picture", async () => {
  const { manager } = await start(ReadyMap);
  const got = vi.fn();
  for (const id of ["a", "b", "c"]) manager.requestMapSnapshot(map(id), got);
  await vi.waitFor(() => expect(got).toHaveBeenCalledTimes(3));
  expect(got.mock.calls.flat()).toEqual(["file://a-100.png", "file://b-100.png", "file://c-100.png"]);
});

test("a waiting request is replaced by a newer one and can be cancelled", async () => {
  const { manager } = await start();
  const [first, replaced, newest, cancelled] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  // Awaiting a request here means that it is in the queue, not that its picture is done. `a` is
  // still being drawn when the others arrive.
  await manager.requestMapSnapshot(map("a"), first);
  await manager.requestMapSnapshot(map("b"), replaced);
  await manager.requestMapSnapshot(map("c"), cancelled);
  await manager.requestMapSnapshot(map("b", 200), newest);
  manager.cancelMapSnapshot("c");
  // Width 200 shows that the newer props were used. `c` was ahead of nothing but its cancelled
  // callback, so it is dropped when `a` is done.
  await vi.waitFor(() => expect(newest).toHaveBeenCalledWith("file://b-200.png"));
  expect(first).toHaveBeenCalledOnce();
  expect(replaced).not.toHaveBeenCalled();
  expect(cancelled).not.toHaveBeenCalled();
});

test("one real map draws every route anew", async () => {
  const { manager } = await start(KinetraStaticMap);
  // `lat` sets how far the route goes north, so `a` and `c` are the same route under different
  // ids.
  const route = (id: string, lat: number): MapSnapshotProps => ({
    ...map(id),
    boundingBox: { north_east: { lat: 52 + lat, lng: 5.1 }, south_west: { lat: 52, lng: 5 } },
    path: [
      [0, { lat: 52, lng: 5 }],
      [1, { lat: 52 + lat, lng: 5.1 }],
    ],
  });
  const got: string[] = [];
  for (const props of [route("a", 0.1), route("b", 0.02), route("c", 0.1)])
    void manager.requestMapSnapshot(props, (path) => got.push(path));
  await vi.waitFor(() => expect(got).toHaveLength(3));
  const [a, b, c] = await Promise.all(got.map(async (path) => String(await files.readBytes(path))));
  // Equal bytes for `a` and `c` show that nothing of `b`, drawn in between, is left on the map.
  expect(a === c).toBe(true);
  expect(a === b).toBe(false);
  await Promise.all(got.map(files.remove));
});
