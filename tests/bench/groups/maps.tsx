/*
 * Measures the full map and the static route cards with one long route. The full map is timed to
 * its first frame and dragged to count lost frames. Cards are timed until they report that they
 * are ready, and one card that stays on the page is used for pictures. Every measurement takes its
 * maps off the page again when it succeeds.
 */
import type { BoundingBox, MapSplit, RoutePoint, TimeSeries } from "@framework";
import { KinetraFullMap } from "@ui/Controls/Maps/KinetraFullMap";
import { KinetraStaticMap, type StaticMapHandle } from "@ui/Controls/Maps/KinetraStaticMap";
import { createElement, createRef, Fragment } from "react";
import { getDroppedFrames, nextFrame, show, viewSize } from "../frames";
import { type BenchLine, medianOf, ratio, timed } from "../measuring";

const SPLITS = 300;
const SAMPLES = 60;

const boundingBox: BoundingBox = {
  north_east: { lat: 52.1, lng: 5.1 },
  south_west: { lat: 51.9, lng: 4.9 },
};

/** Three rounds, each on other roads. */
const path: TimeSeries<RoutePoint> = Array.from({ length: SPLITS * SAMPLES }, (_, at) => [
  at,
  { lat: 52 + 0.1 * Math.sin(at / 955), lng: 5 + 0.1 * Math.cos(at / 860) },
]);

/**
 * Splits follow each other without gaps: the first runs from 0 to 60, the last from 17,940 to
 * 18,000. Their percentages rise steadily, so neighbours differ in value.
 */
const splits: MapSplit[] = Array.from({ length: SPLITS }, (_, split) => ({
  start: split * SAMPLES,
  end: (split + 1) * SAMPLES,
  colors: [{ color_type: "progress", percentage: (100 * split) / SPLITS }],
}));

const fullMap = (
  <KinetraFullMap
    {...viewSize}
    style={viewSize}
    boundingBox={boundingBox}
    path={path}
    splits={splits}
    splitColorIndex={0}
    numberedSplits
    interactive
  />
);

const MARKER = "#root .ol-overlaycontainer [style*=scale]";

async function firstFrameTime() {
  const start = performance.now();
  const remove = show(fullMap);
  // The map counts as drawn when a scaled element appears in the overlay container of OpenLayers;
  // one more frame lets it be painted.
  while (!document.querySelector(MARKER)) await nextFrame();
  await nextFrame();
  const time = performance.now() - start;
  remove();
  return time;
}

const card = { ...viewSize, height: 200, boundingBox, path };

function timeCards(count: number) {
  let remove = () => {};
  return timed(
    () =>
      new Promise<void>((resolve) => {
        // All cards share this counter, and the last one to report ends the time. The count has to
        // be at least 1, as with 0 nothing would ever resolve the promise.
        let waiting = count;
        const onMapReady = () => {
          waiting--;
          if (!waiting) resolve();
        };
        // Spreading the cards passes them as separate children, which need no keys although they
        // are the same element.
        remove = show(
          createElement(
            Fragment,
            null,
            ...Array(count).fill(<KinetraStaticMap {...card} onMapReady={onMapReady} />),
          ),
        );
      }),
  ).finally(() => remove());
}

async function takePictures() {
  const map = createRef<StaticMapHandle>();
  let remove = () => {};
  await new Promise<void>((resolve) => {
    remove = show(<KinetraStaticMap ref={map} {...card} onMapReady={resolve} />);
  });
  // The reference can be used here because the map has reported that it is ready. Only the
  // snapshots are timed, not the loading.
  const time = await medianOf(() => timed(() => map.current!.getRef()!.takeSnapshot({})));
  remove();
  return time;
}

export const lines: BenchLine[] = [
  {
    name: "first frame of the full map with a route in 300 pieces",
    limit: 300,
    unit: "ms",
    async measure() {
      // A card is shown first and its time ignored, so that work done only for the first map on
      // the page is not measured.
      await timeCards(1);
      return medianOf(firstFrameTime);
    },
  },
  {
    name: "frames that the full map with a route in 300 pieces drops under a finger",
    limit: 5,
    unit: "%",
    measure: () => getDroppedFrames(fullMap, "#root .ol-viewport"),
  },
  {
    name: "17 route cards, in times of one",
    limit: 20,
    // Cards that cost the same together as alone would give about 17, so the limit leaves little
    // room for them to slow each other down.
    measure: () =>
      ratio(
        () => timeCards(17),
        () => timeCards(1),
      ),
  },
  { name: "a picture of a route map", limit: 50, unit: "ms", measure: takePictures },
];
