import { containsXY } from "ol/extent";
import Feature from "ol/Feature";
import TopoJSON from "ol/format/TopoJSON";
import Point from "ol/geom/Point";
import Graticule from "ol/layer/Graticule";
import TileLayer from "ol/layer/Tile";
import VectorLayer from "ol/layer/Vector";
import { fromLonLat, toLonLat } from "ol/proj";
import { getVectorContext } from "ol/render";
import type RenderEvent from "ol/render/Event";
import VectorSource from "ol/source/Vector";
import type XYZ from "ol/source/XYZ";
import { getDistance } from "ol/sphere";
import Fill from "ol/style/Fill";
import Stroke from "ol/style/Stroke";
import Style from "ol/style/Style";
import Text from "ol/style/Text";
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

/** How far from its centre a town is named, in metres. */
const TOWN_RADIUS = 15_000;
/** Of that name, in pixels. */
const TOP = 14;

const world = new VectorSource({ url: worldUrl, format: new TopoJSON({ layerName: "layer" }) });
const towns = new VectorSource({
  features: cities.map(
    ([name, , , lat, lng]) => new Feature({ name, geometry: new Point(fromLonLat([lng, lat])) }),
  ),
});

/** A map of one quarter shows no town's centre. It gets the name of the nearest town at its top. */
function nameSurroundings(event: RenderEvent, write: (name: string) => Style) {
  const { extent, viewState } = event.frameState!;
  const { center, resolution } = viewState;
  const town = towns.getClosestFeatureToCoordinate(center)!;
  const [x, y] = town.getGeometry()!.getCoordinates();
  const metres = getDistance(toLonLat(center), toLonLat([x, y]));
  if (metres > TOWN_RADIUS || containsXY(extent!, x, y)) return;
  const context = getVectorContext(event);
  context.setStyle(write(town.get("name")));
  context.drawGeometry(new Point([center[0], extent![3] - TOP * resolution]));
}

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
  const font = "12px sans-serif";
  const text = new Text({
    font,
    fill: new Fill({ color: town }),
    stroke: new Stroke({ color: land, width: 3 }),
  });
  const style = new Style({ text });
  const write = (name: string) => {
    text.setText(name);
    return style;
  };
  const names = new VectorLayer({
    source: towns,
    renderBuffer: 0,
    declutter: true,
    style: (feature) => write(feature.get("name")),
  });
  names.on("postrender", (event) => nameSurroundings(event, write));
  return [areas, paper, names];
}
