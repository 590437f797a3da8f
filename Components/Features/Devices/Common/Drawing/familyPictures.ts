/*
 * Builds the still pictures of a device family from one function that draws the device as SVG
 * text. Callers pass that function in, and each helper here repeats the drawing for the colours,
 * sizes or states it covers. Lists of pictures follow the order of deviceColors, so a colour's
 * index there also finds its picture here.
 */
import { icon, type Picture } from "@framework";
import arrows from "@phosphor-icons/core/bold/arrows-clockwise-bold.svg?raw";
import bluetooth from "@phosphor-icons/core/bold/bluetooth-bold.svg?raw";
import bluetoothSlash from "@phosphor-icons/core/bold/bluetooth-slash-bold.svg?raw";
import check from "@phosphor-icons/core/bold/check-bold.svg?raw";
import warning from "@phosphor-icons/core/bold/warning-bold.svg?raw";
import heart from "@phosphor-icons/core/fill/heart-fill.svg?raw";
import moon from "@phosphor-icons/core/fill/moon-fill.svg?raw";
import downloadArrow from "@phosphor-icons/core/regular/download-simple.svg?raw";
import type { DeviceBadge, DeviceCardStatus } from "@ui/DeviceFeature";
import { DARK, drawing } from "@ui/Pictures/drawing";
import { at, glyph } from "@ui/Pictures/pieces";
import { deviceColors } from "@ui/Theme/colors";

/** Draws a device in the given colour. `face` is drawn on its display. */
export type DrawDevice = (color: string, face?: string) => string;

const GRAY = "#c4c4c4";
/**
 * Shared by the coloured devices and the gray ones, so that a placeholder has the same proportions
 * as the device that replaces it.
 */
const BOX = { width: 90, height: 152 };

/**
 * The Record type makes the compiler demand an icon for each badge. The cast in badgePictures
 * relies on this, because Object.fromEntries forgets which keys it was given.
 */
const badges: Record<DeviceBadge, string> = { done: check, loading: arrows, error: warning, bluetooth };

/** White pictures for the display of a device. */
export const badgePictures = (size: number) =>
  Object.fromEntries(
    Object.entries(badges).map(([status, svg]) => [status, icon(svg, "#ffffff", size)]),
  ) as Record<DeviceBadge, Picture>;

/**
 * Keeps the order of deviceColors. Sorting or filtering here would give users the picture of
 * another colour.
 */
const inAllColors = (draw: DrawDevice, scale: number) =>
  deviceColors.map((color) => drawing(draw(color), { ...BOX, scale }));

/** A device in each of the colours that users can choose. */
export const devicePictures = (
  draw: DrawDevice,
  cardPicture: (draw: DrawDevice, svg: string) => Picture,
) => ({
  medium: inAllColors(draw, 1),
  large: inAllColors(draw, 1.4),
  cards: {
    RestingHeartRate: cardPicture(draw, heart),
    Sleep: cardPicture(draw, moon),
    FirmwareUpdate: cardPicture(draw, downloadArrow),
  },
});

/** For a device that has not been found yet. */
export const searchPictures = (draw: DrawDevice) => ({
  discovery: inAllColors(draw, 0.6),
  placeholder: drawing(draw(GRAY), { ...BOX, scale: 0.6 }),
  searching: drawing(draw(GRAY), BOX),
});

/**
 * The circle has no centre of its own, so it lies on the origin and the content is placed relative
 * to the disc's middle. The content comes second because SVG paints later elements on top.
 */
const onDisc = (color: string, content: string) =>
  drawing(`<circle r="27" fill="${color}" stroke="none"/>${content}`, { width: 56, height: 56 });

/** The device's state on a disc in its colour. */
export function statusPictures(draw: DrawDevice): Record<DeviceCardStatus, Picture[]> {
  // Puts a small white device on the disc and a round mark at its lower right. The mark follows
  // the device in the string, so it covers the device where they overlap.
  const withMark = (mark: string, markColor: string) =>
    deviceColors.map((color) =>
      onDisc(
        color,
        at(-3, 0, draw("#ffffff"), 0.3) +
          at(15, 14, `<circle r="9" fill="${markColor}" stroke="#ffffff"/>${glyph(mark, 11, "#ffffff")}`),
      ),
    );
  // Leaves the device out: a white circle of radius 20 inside the disc of radius 27 keeps a ring
  // of the colour 7 units wide around the icon.
  const withIcon = (svg: string) =>
    deviceColors.map((color) =>
      onDisc(color, `<circle r="20" fill="#ffffff" stroke="none"/>${glyph(svg, 26, DARK)}`),
    );
  return {
    loading: withIcon(arrows),
    done: withIcon(check),
    error: withIcon(bluetoothSlash),
    outOfSync: withMark(warning, "#d93025"),
    upToDate: withMark(check, "#079e5f"),
  };
}
