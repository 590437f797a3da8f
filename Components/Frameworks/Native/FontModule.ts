/*
 * Gives typed access to the native measuring of texts, which takes a whole list in one call.
 */
import { NativeModules } from "react-native";

export type TextToMeasure = { text: string; fontName: string; fontSize: number };

type TextMeasuring = {
  measureTextWidth(items: TextToMeasure[]): Promise<number[]>;
  measureTextBounds(items: TextToMeasure[]): Promise<[width: number, height: number][]>;
};

export const FontModule: TextMeasuring = NativeModules.FontModule;
