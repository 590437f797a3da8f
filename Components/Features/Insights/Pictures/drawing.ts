import type { Picture } from "@framework";

const STYLE = `fill="#fff" stroke="#444" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"`;

/** Pictures that are put together from shared pieces, in the one outlined style. */
export function drawing(width: number, height: number, content: string): Picture {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" ${STYLE}>${content}</svg>`;
  return { uri: `data:image/svg+xml,${encodeURIComponent(svg.replace(/\s+/g, " "))}`, width, height };
}
