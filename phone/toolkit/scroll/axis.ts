/** What a scrolling element calls its properties, by the direction in which it scrolls. */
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

export type Axis = (typeof axes)[keyof typeof axes];

export const getAxis = (horizontal: boolean | null | undefined) =>
  horizontal ? axes.horizontal : axes.vertical;
export const getCrossAxis = (axis: Axis) => (axis === axes.vertical ? axes.horizontal : axes.vertical);
