/*
 * Draws polylines into a buffer of four bytes per pixel, which can then be encoded as PNG. Each
 * line first becomes a coverage map of the whole picture and is then blended once over what
 * earlier calls have drawn. The order of calls therefore decides which line lies on top.
 */
import { encodePng } from "./png";

export type Point = [x: number, y: number];
export type Colour = [red: number, green: number, blue: number];

const distanceToLine = (x: number, y: number, [ax, ay]: Point, [bx, by]: Point) => {
  const [dx, dy] = [bx - ax, by - ay];
  // If both ends are the same point, the divisor would be 0. With 1 instead, the result is the
  // distance to that point.
  const along = ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy || 1);
  const share = Math.min(1, Math.max(0, along));
  return Math.hypot(x - ax - share * dx, y - ay - share * dy);
};

/** Draws smooth lines with round ends on a transparent picture. */
export class Canvas {
  private readonly pixels: Uint8Array;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    this.pixels = new Uint8Array(width * height * 4);
  }

  line(points: Point[], thickness: number, colour: Colour) {
    const coverage = this.coverageOf(points, thickness / 2);
    for (let pixel = 0; pixel < coverage.length; pixel++)
      if (coverage[pixel]) this.paint(pixel * 4, coverage[pixel], colour);
  }

  toPng = () => encodePng(this.width, this.height, this.pixels);

  /** How much of each pixel the line covers. Where its parts overlap, the larger share counts. */
  private coverageOf(points: Point[], radius: number): Float32Array {
    const { width, height } = this;
    const coverage = new Float32Array(width * height);
    // The extra half pixel softens the edge. With radius 1, a pixel centre 1 away from the line
    // gets 0.5, and one 1.5 away gets 0.
    const reach = radius + 0.5;
    for (let index = 0; index < points.length; index++) {
      // The first point is paired with itself, so a single point still gives a dot.
      const from = points[Math.max(0, index - 1)];
      const to = points[index];
      const left = Math.max(0, Math.floor(Math.min(from[0], to[0]) - reach));
      const right = Math.min(width - 1, Math.ceil(Math.max(from[0], to[0]) + reach));
      const top = Math.max(0, Math.floor(Math.min(from[1], to[1]) - reach));
      const bottom = Math.min(height - 1, Math.ceil(Math.max(from[1], to[1]) + reach));
      for (let y = top; y <= bottom; y++)
        for (let x = left; x <= right; x++) {
          const share = Math.min(1, reach - distanceToLine(x + 0.5, y + 0.5, from, to));
          const pixel = y * width + x;
          if (share > coverage[pixel]) coverage[pixel] = share;
        }
    }
    return coverage;
  }

  private paint(at: number, opacity: number, colour: Colour) {
    // The part of the old pixel that shows through. Half coverage over an opaque pixel gives 0.5
    // and a total of 1, so the colours are averaged. `line` skips pixels without coverage, which
    // keeps the total above 0.
    const below = (this.pixels[at + 3] / 255) * (1 - opacity);
    const total = opacity + below;
    for (let channel = 0; channel < 3; channel++)
      this.pixels[at + channel] = (colour[channel] * opacity + this.pixels[at + channel] * below) / total;
    this.pixels[at + 3] = total * 255;
  }
}
