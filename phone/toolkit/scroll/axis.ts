/** Names of an element's properties, by direction of scrolling. */
const axes = {
  vertical: {
    offset: "scrollTop",
    length: "scrollHeight",
    view: "clientHeight",
    to: "top",
    pointer: "clientY",
  },
  horizontal: {
    offset: "scrollLeft",
    length: "scrollWidth",
    view: "clientWidth",
    to: "left",
    pointer: "clientX",
  },
} as const;

/**
 * Either of the two records above, so code such as `element[axis.offset]` is typed for both
 * directions.
 */
export type Axis = (typeof axes)[keyof typeof axes];

export const getAxis = (horizontal: boolean | null | undefined) =>
  horizontal ? axes.horizontal : axes.vertical;
/**
 * Compares by identity: a copy of the vertical record would be taken for horizontal.
 */
export const getCrossAxis = (axis: Axis) => (axis === axes.vertical ? axes.horizontal : axes.vertical);
