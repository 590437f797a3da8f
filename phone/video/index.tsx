import type { ComponentType, Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { DrawnVideo } from "./DrawnVideo";
import { FilmedVideo } from "./FilmedVideo";

/** A film that the app draws. `Scene` draws the moment `time`, in seconds, and fills the view. */
export type DrawnFilm = { duration: number; Scene: ComponentType<{ time: number }> };

export type VideoHandle = { seek(seconds: number): void };

export type VideoProps = {
  ref?: Ref<VideoHandle>;
  /** The address of a film, or a drawn one. */
  source: string | DrawnFilm;
  paused?: boolean;
  muted?: boolean;
  repeat?: boolean;
  resizeMode?: "contain" | "cover";
  onLoad?(film: { duration: number }): void;
  onEnd?(): void;
  style?: StyleProp<ViewStyle>;
};

export function Video({ source, ...props }: VideoProps) {
  if (typeof source === "string") return <FilmedVideo {...props} address={source} />;
  return <DrawnVideo {...props} film={source} />;
}
