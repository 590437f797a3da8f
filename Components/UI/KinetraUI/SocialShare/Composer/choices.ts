export const STEPS = { SET_OVERLAY_POSITION: 1, CHOOSE_IMAGE_TEMPLATE: 2, SET_TEXT_OPACITY: 3 } as const;
export type ShareStep = (typeof STEPS)[keyof typeof STEPS];

/** The side of the picture with the figures. */
export const OVERLAY_SIDE = { NONE: 0, LEFT: 1, RIGHT: 2, TOP: 3, BOTTOM: 4 } as const;
export type OverlaySide = (typeof OVERLAY_SIDE)[keyof typeof OVERLAY_SIDE];

export const POSITION = {
  CENTER: { value: 0, position: "center", justifyContent: "center" },
  LEFT: { value: 1, position: "left", justifyContent: "flex-start" },
  RIGHT: { value: 2, position: "right", justifyContent: "flex-end" },
  EVEN: { value: 3, position: "justify", justifyContent: "center" },
} as const;
export type TextPosition = (typeof POSITION)[keyof typeof POSITION];

export const TEXT_COLORS = [
  "#000000",
  "#999999",
  "#DADADA",
  "#FFFFFF",
  "#BDD731",
  "#08B26B",
  "#FFDC51",
  "#FF9610",
  "#FF3108",
  "#BD0084",
  "#08009C",
  "#08AAFF",
];
