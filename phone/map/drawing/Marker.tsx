/*
 * Places an image or children on the map's sheet by a CSS transform alone. The zoom enters through
 * the variable --scale, so a new scale moves the marker without a render. Handlers for presses are
 * kept by element, for findMarkerPress to look up.
 */
import { useContext, useLayoutEffect, useRef } from "react";
import { Image } from "react-native";
import type { MarkerProps, OnMapPress } from "../types";
import { MapContext } from "./MapContext";
import { isPlace, toPoint } from "./region";

const CENTRE = { x: 0.5, y: 0.5 };

const presses = new WeakMap<Element, OnMapPress>();

/**
 * Climbs from the touched element to the nearest marker with a handler.
 */
export function findMarkerPress(target: Element | null): OnMapPress | undefined {
  return target ? (presses.get(target) ?? findMarkerPress(target.parentElement)) : undefined;
}

/** Moves together with the sheet while the map is dragged. It is placed again only when the map is zoomed. */
export function Marker({ coordinate, anchor = CENTRE, opacity, image, onPress, children }: MarkerProps) {
  const { centre } = useContext(MapContext)!;
  const marker = useRef<HTMLDivElement>(null);
  // Runs after every render, so a press reports the current coordinate.
  useLayoutEffect(() => {
    if (onPress) presses.set(marker.current!, () => onPress({ nativeEvent: { coordinate } }));
    else presses.delete(marker.current!);
  });

  const [x0, y0] = toPoint(centre);
  const [x, y] = toPoint(coordinate, centre);
  // An anchor of x 0.5 and y 1 gives -50% and -100%: the middle of the lower edge marks the place.
  const shift = `translate(${-100 * anchor.x}%, ${-100 * anchor.y}%)`;
  // Map coordinates grow northwards but CSS ones downwards, hence y0 - y.
  const place = `translate(calc(var(--scale) * ${x - x0}px), calc(var(--scale) * ${y0 - y}px))`;
  return (
    <div
      ref={marker}
      hidden={!isPlace(coordinate)}
      style={{ position: "absolute", width: "max-content", opacity, transform: `${place} ${shift}` }}
    >
      {image ? <Image source={image} /> : children}
    </div>
  );
}
