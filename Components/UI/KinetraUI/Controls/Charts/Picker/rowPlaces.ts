import { clamp } from "../Drawing/geometry";

export const ROW_HEIGHT = 48;
export const PICKER_HEIGHT = 128;

/** Half the picker lies empty above the first row. */
const FIRST = ROW_HEIGHT / 2;

/** How far a column is scrolled when a row stands in its middle. */
export const getRowOffset = (row: number) => FIRST + row * ROW_HEIGHT;

export const findRow = (offset: number, rows: number) =>
  clamp(Math.round((offset - FIRST) / ROW_HEIGHT), 0, rows - 1);
