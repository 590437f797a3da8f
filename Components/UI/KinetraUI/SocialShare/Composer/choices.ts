/**
 * Fixed choices shared by the presenter and the views of the composer, with types derived from the
 * values so that the two cannot drift apart.
 */
export const STEPS = { SET_OVERLAY_POSITION: 1, CHOOSE_IMAGE_TEMPLATE: 2, SET_TEXT_OPACITY: 3 } as const;
export type ShareStep = (typeof STEPS)[keyof typeof STEPS];

/** The side of the picture with the figures. */
export const OVERLAY_SIDE = { NONE: 0, LEFT: 1, RIGHT: 2, TOP: 3, BOTTOM: 4 } as const;
export type OverlaySide = (typeof OVERLAY_SIDE)[keyof typeof OVERLAY_SIDE];

/**
 * `position` aligns the lines of the text, `justifyContent` places the typing area. EVEN justifies
 * the lines but centres the area.
 */
export const POSITION = {
  CENTER: { value: 0, position: "center", justifyContent: "center" },
  LEFT: { value: 1, position: "left", justifyContent: "flex-start" },
  RIGHT: { value: 2, position: "right", justifyContent: "flex-end" },
  EVEN: { value: 3, position: "justify", justifyContent: "center" },
} as const;
export type TextPosition = (typeof POSITION)[keyof typeof POSITION];

/** With their names for screen readers. */
export const COLOR_NAMES = {
  "#000000": "black",
  "#999999": "grey",
  "#DADADA": "lightGrey",
  "#FFFFFF": "white",
  "#BDD731": "lime",
  "#08B26B": "green",
  "#FFDC51": "yellow",
  "#FF9610": "orange",
  "#FF3108": "red",
  "#BD0084": "purple",
  "#08009C": "darkBlue",
  "#08AAFF": "lightBlue",
} as const;
/**
 * Keeps the order written above. The presenter starts with index 3, "#FFFFFF", so moving entries
 * changes the initial text colour.
 */
export const TEXT_COLORS = Object.keys(COLOR_NAMES) as (keyof typeof COLOR_NAMES)[];
