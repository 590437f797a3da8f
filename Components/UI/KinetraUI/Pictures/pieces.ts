/*
 * Parts of drawings, as SVG text. Each is drawn around its own middle, and takes its outlines from the
 * drawing that it is put into, so that it fits light and dark pages.
 */

const SHELL = "#444444";
const SCREEN = "#262626";
const ACCENT = "#bdd731";

export const at = (x: number, y: number, piece: string, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${piece}</g>`;

/** An icon as part of a drawing. */
export const glyph = (svg: string, size: number, color = ACCENT) => {
  const placed = `<svg stroke="none" x="${-size / 2}" y="${-size / 2}" width="${size}" height="${size}"`;
  return svg.replace("<svg", placed).replaceAll("currentColor", color);
};

/** 90 by 150. `face` can be up to 44 by 44. */
export const watch = (color: string, face = "") =>
  `<path d="M-23-26l5-46h36l5 46M-23 26l5 46h36l5-46" fill="${color}"/>
  <path d="M42-8v16" stroke-width="5"/>
  <circle r="39" fill="${SHELL}"/><circle r="31" fill="${SCREEN}" stroke="none"/>${face}`;

/** Like `watch`, with a ring around the display and two more buttons. */
export const veskWatch = (color: string, face = "") =>
  `<path d="M-34 25l-4 4M34 25l4 4" stroke-width="5"/>
  ${watch(color, `<circle r="34" stroke="${color}" stroke-width="2"/>${face}`)}`;

/** 44 by 150. `face` can be up to 26 by 44. */
export const band = (color: string, face = "") =>
  `<path d="M-16-34l3-38h26l3 38M-16 34l3 38h26l3-38" fill="${color}"/>
  <rect x="-21" y="-42" width="42" height="84" rx="16" fill="${SHELL}"/>
  <rect x="-15" y="-34" width="30" height="54" rx="9" fill="${SCREEN}" stroke="none"/>${face}`;

/** The band's sensor, which the user touches to measure body composition. */
export const sensor = `<circle cy="30" r="6" fill="#d9dde0" stroke="none"/>`;

/** For bands that have no sensor. */
export const button = `<path d="M-6 30h12" stroke="#9a9a9a" stroke-width="4"/>`;

/** 76 by 148. `screen` can be up to 60 by 104. */
export const phone = (screen = "") =>
  `<rect x="-38" y="-74" width="76" height="148" rx="14" fill="#ffffff"/>
  <path d="M-10-63h20M-8 64h16" stroke="${SHELL}" stroke-width="3"/>${screen}`;

/** 180 by 110. */
export const computer = (screen = "") =>
  `<rect x="-70" y="-55" width="140" height="90" rx="8" fill="#ffffff"/>
  <path d="M-60-45h120v70h-120z" fill="#f1f1f2" stroke="none"/>
  <path d="M-90 35h180l-8 14h-164z" fill="#c9c9c9"/>${at(0, -10, screen)}`;

export const ground = `<ellipse cy="100" rx="136" ry="9" fill="#f1f1f2" stroke="none"/>`;

/** Drawn between two devices that are to be connected. */
export const signal = `<path d="M-9 0h.1M0 0h.1M9 0h.1" stroke="#9a9a9a" stroke-width="5"/>`;

/** `radius` is the distance from the middle to a tip. */
export const star = (radius: number, color = "#f6e3a8") => {
  const points = Array.from({ length: 10 }, (_, index) => {
    const reach = index % 2 ? radius * 0.46 : radius;
    const angle = (index * Math.PI) / 5;
    return [Math.sin(angle) * reach, -Math.cos(angle) * reach].map((way) => way.toFixed(1)).join(" ");
  });
  return `<path d="M${points.join("L")}z" fill="${color}"/>`;
};

/** The flag of a goal. Its origin is the foot of the pole. */
export const flag = (color = "#08b26b") => `<path d="M0 0v-44"/><path d="M0-44l26 9-26 9z" fill="${color}"/>`;

/** A bubble as on the page with the fitness points. */
export const bubble = (radius: number, color: string) =>
  `<circle r="${radius}" fill="${color}"/><path d="M${-radius * 0.55}-${radius * 0.3}a${radius * 0.62} ${radius * 0.62} 0 0 1 ${radius * 0.4}-${radius * 0.34}" stroke="#ffffff" stroke-width="3"/>`;
