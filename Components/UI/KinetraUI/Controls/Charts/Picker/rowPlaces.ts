import { clamp } from "../Drawing/geometry";

export const ROW_HEIGHT = 48;
export const PICKER_HEIGHT = 128;

/** The scroll offset that puts a row in the middle. */
export const getRowOffset = (row: number) => row * ROW_HEIGHT;

export const findRow = (offset: number, rows: number) => clamp(Math.round(offset / ROW_HEIGHT), 0, rows - 1);
