import { createRef } from "react";
import { Image, Text, View } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { cdp } from "vitest/browser";
import { render } from "vitest-browser-react";
import { files } from "#phone/files";
import { settings } from "#phone/settings";
import { type MapHandle, MapView, type MapViewProps, Marker, Polyline, type Region } from ".";

const size = { width: 300, height: 200 };
const amsterdam: Region = { latitude: 52.37, longitude: 4.89, latitudeDelta: 0.05, longitudeDelta: 0.05 };
const utrecht: Region = { ...amsterdam, latitude: 52.09, longitude: 5.12 };
const { standard } = settings.mapTiles.standard;

afterEach(() => {
  settings.mapTiles.standard.standard = standard;
});

async function show(props: MapViewProps) {
  const map = createRef<MapHandle>();
  const isReady = vi.fn();
  const screen = await render(<MapView ref={map} style={size} onMapReady={isReady} {...props} />);
  await vi.waitFor(() => expect(isReady).toHaveBeenCalled());
  return { map: map.current!, screen };
}

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

test("a move ends with one settled region; there is none to where the map is already", async () => {
  const settled = vi.fn();
  const { map } = await show({ initialRegion: amsterdam, onRegionChangeComplete: settled });
  await vi.waitFor(() => expect(settled).toHaveBeenCalled());
  await wait(100);
  settled.mockClear();

  map.animateToRegion(amsterdam, 50);
  await wait(200);
  expect(settled).not.toHaveBeenCalled();

  map.animateToRegion(utrecht, 50);
  await vi.waitFor(() => expect(settled).toHaveBeenCalled());
  await wait(200);
  expect(settled).toHaveBeenCalledOnce();
  expect(settled.mock.calls[0][0].latitude).toBeCloseTo(utrecht.latitude, 3);
});

test("a picture of the map is a file that can be shown, unless tiles are missing on it", async () => {
  const { map } = await show({ region: amsterdam });
  const path = await map.takeSnapshot({});
  expect(path).toMatch(/^file:\/\/\/caches\/AirMapSnapshot.*\.png$/);
  const { getByRole } = await render(<Image source={{ uri: path }} style={size} aria-label="map" />);
  await vi.waitFor(() => {
    const picture = getByRole("img", { name: "map" }).element() as HTMLImageElement;
    expect([picture.naturalWidth, picture.naturalHeight]).toEqual([size.width, size.height]);
  });
  await files.remove(path);

  settings.mapTiles.standard.standard = { address: "/missing/{z}/{x}/{y}.png", attribution: "Nobody" };
  const { map: broken } = await show({ region: amsterdam });
  expect(await broken.takeSnapshot({})).toMatch(/^data:image\/png/);
});

test("a finger presses what lies on top: a marker, a line, the map", async () => {
  const pressed = vi.fn();
  const places = [{ ...amsterdam }, { ...amsterdam, longitude: 4.91 }];
  const { screen } = await show({
    region: amsterdam,
    zoomEnabled: false,
    testID: "map",
    onPress: () => pressed("map"),
    children: (
      <>
        <Polyline
          coordinates={places}
          strokeColor="#000000"
          strokeWidth={4}
          onPress={() => pressed("line")}
        />
        <Marker coordinate={amsterdam} onPress={() => pressed("marker")}>
          <View style={{ width: 20, height: 20 }} />
        </Marker>
        <Marker coordinate={{ latitude: Number.NaN, longitude: 4.89 }}>
          <Text>nowhere</Text>
        </Marker>
      </>
    ),
  });
  const map = screen.getByTestId("map");
  for (const x of [150, 190, 60]) await map.click({ position: { x, y: 100 } });
  expect(pressed.mock.calls.flat()).toEqual(["marker", "line", "map"]);
  await expect.element(screen.getByText("nowhere")).not.toBeVisible();
});

test("regions and lines that no map can show are left out", async () => {
  const nowhere = { latitude: Number.NaN, longitude: 0 };
  const point: Region = { ...amsterdam, latitudeDelta: 0, longitudeDelta: 0 };
  const settled = vi.fn();
  const { map } = await show({
    region: point,
    onRegionChangeComplete: settled,
    children: <Polyline coordinates={[nowhere, amsterdam]} strokeColor="#000000" strokeWidth={4} />,
  });
  map.animateToRegion({ ...point, latitudeDelta: Number.POSITIVE_INFINITY }, 0);
  await vi.waitFor(() => expect(settled).toHaveBeenCalled());
  expect(settled.mock.lastCall![0].latitude).toBeCloseTo(amsterdam.latitude, 3);
});

test("a route over the date line is shown whole", async () => {
  const settled = vi.fn();
  const fiji: Region = { latitude: -17, longitude: 179.99, latitudeDelta: 0.1, longitudeDelta: 0.1 };
  const east = { latitude: -17, longitude: -179.98 };
  const { screen } = await show({
    region: fiji,
    onRegionChangeComplete: settled,
    children: (
      <Marker coordinate={east}>
        <Text>east</Text>
      </Marker>
    ),
  });
  await expect.element(screen.getByText("east")).toBeInViewport();
});

test("a map that has gone is forgotten", async () => {
  const { screen } = await show({ initialRegion: amsterdam });
  const map = new WeakRef(document.querySelector(".ol-viewport")!);
  await screen.unmount();
  await vi.waitFor(
    async () => {
      await cdp().send("HeapProfiler.collectGarbage");
      expect(map.deref() === undefined).toBe(true); // a failure would hold the map itself
    },
    { interval: 500 },
  );
});
