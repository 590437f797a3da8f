/** Each is 100 by 100, and takes its colour from `currentColor`. */
export const things = {
  shoe: `<path d="M8 76V34c10 8 20 7 27-2l31 24c8 6 18 5 28 8 9 3 13 6 13 12z" fill="currentColor"/>
    <path d="M5 76h104c0 9-5 13-12 13H16c-7 0-11-4-11-13z" fill="#fff"/><path d="M40 50l8-7M49 57l8-7M58 64l8-7"/>`,
  bike: `<g fill="currentColor"><circle cx="20" cy="70" r="20"/><circle cx="84" cy="70" r="20"/></g>
    <path d="M20 70l16-36h36l12 36M36 34l16 36H20M52 70l20-36M28 34h14M72 34v-9h11" fill="none"/>`,
  steps: `<g fill="currentColor"><path d="M14 58c-4-16 0-32 11-32s15 14 12 28l-4 12-14 2zM20 76l14-2c3 8 0 15-6 16s-9-6-8-14z"/>
    <path d="M62 34c-4-16 0-32 11-32s15 14 12 28l-4 12-14 2zM68 52l14-2c3 8 0 15-6 16s-9-6-8-14z"/></g>`,
  flame: `<path d="M50 6c3 20 30 28 30 56a30 30 0 0 1-60 0c0-14 7-21 12-28 2 9 6 12 9 12 3-14 1-27 9-40z" fill="currentColor"/>
    <path d="M51 54c2 8 13 11 13 22a14 14 0 0 1-28 0c0-9 10-12 15-22z" fill="#f6e3a8"/>`,
  way: `<path d="M10 88c24-2 14-22 38-22s20 18 44 14" stroke-dasharray="1 8" fill="none"/>
    <path d="M64 62C46 42 40 34 40 24a24 24 0 0 1 48 0c0 10-6 18-24 38z" fill="currentColor"/><circle cx="64" cy="24" r="8" fill="#fff"/>`,
  watch: `<circle cx="50" cy="56" r="34" fill="currentColor"/><circle cx="50" cy="56" r="25" fill="#fff"/>
    <path d="M44 10h12v12H44zM80 26l6 6M50 56V40M50 56l11 7" fill="#08b26b"/>`,
};
