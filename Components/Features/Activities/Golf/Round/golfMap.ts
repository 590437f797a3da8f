/*
 * Places golf pictures on a map: one labelled pin per hole for the whole course, or the shots and
 * the pin of a single hole. Holes and shots without a position are skipped.
 */
import { type GeoPoint, type GolfHole, holeNumberOf } from "@framework";
import type { MapPin } from "@ui/Controls/Maps/MapPin";
import { golfPictures } from "../Pictures/golfPictures";

type Holes = GolfHole[] | null | undefined;

const at = ({ lat, lng }: GeoPoint) => ({ latitude: lat, longitude: lng });

export const getMapPins = (holes: Holes): MapPin[] =>
  (holes ?? []).flatMap((hole, index) =>
    hole.pin
      ? { coordinate: at(hole.pin), image: golfPictures.holePin, label: String(holeNumberOf(hole, index)) }
      : [],
  );

/**
 * Gives an empty path if the hole is unknown or has no pin, even if its shots have positions. The
 * pin comes last, after the shots in their order.
 */
export function getMapMarkedPath(holes: Holes, holeNumber: number): MapPin[] {
  const hole = holes?.find((one, index) => holeNumberOf(one, index) === holeNumber);
  if (!hole?.pin) return [];
  // The index counts all swings, so if the first has no position, the second still gets the shot
  // mark and not the tee.
  const shots = (hole.swings ?? []).flatMap(({ pos }, index) =>
    pos ? { coordinate: at(pos), image: index === 0 ? golfPictures.tee : golfPictures.shot, label: "" } : [],
  );
  const { pins, holePin } = golfPictures;
  // One putt picks pins[0]; five are capped to 3 and pick pins[2]. With 0 or no putts the plain
  // hole pin is used.
  const image = hole.putts ? pins[Math.min(hole.putts, pins.length) - 1] : holePin;
  return [...shots, { coordinate: at(hole.pin), image, label: "" }];
}
