/*
 * Keeps one OpenLayers feature in the map's shared source and renders no element. Separate effects
 * update points, style and handler, so a new colour leaves the points alone and the line keeps its
 * feature.
 */
import Feature from "ol/Feature";
import LineString from "ol/geom/LineString";
import Stroke from "ol/style/Stroke";
import Style from "ol/style/Style";
import { useContext, useLayoutEffect, useState } from "react";
import type { PolylineProps } from "../types";
import { MapContext } from "./MapContext";
import { isPlace, toPoint } from "./region";

/** Drawn on top of the lines before it. */
export function Polyline({ coordinates, strokeWidth, strokeColor, onPress }: PolylineProps) {
  const { lines } = useContext(MapContext)!;
  const [line] = useState(() => new Feature(new LineString([])));

  useLayoutEffect(() => {
    lines.addFeature(line);
    return () => lines.removeFeature(line);
  }, [lines, line]);
  useLayoutEffect(() => {
    const places = coordinates.filter(isPlace);
    // Placed relative to the first point, so a line from longitude 179 to -179 crosses the date
    // line instead of going round the world.
    line.getGeometry()!.setCoordinates(places.map((place) => toPoint(place, places[0])));
  }, [line, coordinates]);
  useLayoutEffect(() => {
    line.setStyle(new Style({ stroke: new Stroke({ color: strokeColor, width: strokeWidth }) }));
  }, [line, strokeColor, strokeWidth]);
  // Set silently, as a new handler needs no redrawing.
  useLayoutEffect(() => line.set("onPress", onPress, true), [line, onPress]);
  return null;
}
