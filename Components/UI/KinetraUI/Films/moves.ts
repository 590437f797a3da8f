import { progress } from "./progress";

const FADE = 0.25;

/** Visible from one moment on, or between two moments. */
export const shown =
  (from: number, to = Number.POSITIVE_INFINITY) =>
  (time: number) => ({
    opacity: time < to ? progress(time, from, from + FADE) : 1 - progress(time, to, to + FADE),
  });

/** A finger that appears, presses from that moment on, and stays. */
export const holding = (from: number) => (time: number) => ({
  opacity: progress(time, from - 0.7, from - 0.3),
  y: 30 * (1 - progress(time, from - 0.7, from)),
  scale: time < from ? 1 : 0.9,
});

/** Shakes between two moments. */
export const shaking = (from: number, to: number) => (time: number) => ({
  x: time > from && time < to ? 3 * Math.sin(40 * time) : 0,
});

/** A finger that appears, presses at each of the moments, and disappears. */
export const pressing =
  (...moments: number[]) =>
  (time: number) => {
    const [first, last] = [moments[0], moments[moments.length - 1]];
    const isDown = moments.some((moment) => Math.abs(time - moment) < 0.15);
    return {
      opacity: progress(time, first - 0.7, first - 0.3) - progress(time, last + 0.4, last + 0.8),
      y: 30 * (1 - progress(time, first - 0.7, first - 0.1)),
      scale: isDown ? 0.88 : 1,
    };
  };
