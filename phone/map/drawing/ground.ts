import Feature from "ol/Feature";
import TopoJSON from "ol/format/TopoJSON";
import Point from "ol/geom/Point";
import Graticule from "ol/layer/Graticule";
import TileLayer from "ol/layer/Tile";
import VectorLayer from "ol/layer/Vector";
import { fromLonLat } from "ol/proj";
import VectorSource from "ol/source/Vector";
import type XYZ from "ol/source/XYZ";
import Stroke from "ol/style/Stroke";
import { cities } from "../../position/cities";
import type { MapType } from "../types";
import worldUrl from "./world/world.topojson?url";

const looks = {
  standard: { land: "#f3f1ec", sea: "#aed3e3", border: "#b9b3c6", grid: "#5a5a6e22", town: "#555555" },
  terrain: { land: "#dfe8cf", sea: "#a6cbe0", border: "#a9ab95", grid: "#465a3229", town: "#444444" },
  satellite: { land: "#3a4a34", sea: "#16283a", border: "#77806c", grid: "#ffffff1a", town: "#dddddd" },
};

/** From this zoom on the coasts are too coarse, and routes are drawn on squared paper. */
const PAPER_ZOOM = 10;

const world = new VectorSource({ url: worldUrl, format: new TopoJSON({ layerName: "layer" }) });
const towns = new VectorSource({
  features: cities.map(
    ([name, , , lat, lng]) => new Feature({ name, geometry: new Point(fromLonLat([lng, lat])) }),
  ),
});

/** The layers below the lines, from bottom to top. The plain map works without a network. */
export function getGround(mapType: MapType, tiles?: XYZ) {
  const { land, sea, border, grid, town } = looks[mapType];
  const areas = new VectorLayer({
    source: world,
    maxZoom: PAPER_ZOOM,
    background: sea,
    style: [
      { filter: ["==", ["get", "layer"], "land"], style: { "fill-color": land, "stroke-color": border } },
      { else: true, style: { "fill-color": sea } },
    ],
  });
  const paper = new Graticule({
    minZoom: PAPER_ZOOM,
    background: land,
    strokeStyle: new Stroke({ color: grid }),
  });
  if (tiles) return [areas, paper, new TileLayer({ source: tiles })];
  const names = new VectorLayer({
    source: towns,
    maxZoom: PAPER_ZOOM,
    declutter: true,
    style: {
      "text-value": ["get", "name"],
      "text-font": "12px sans-serif",
      "text-fill-color": town,
      "text-stroke-color": land,
      "text-stroke-width": 3,
    },
  });
  return [areas, paper, names];
}
