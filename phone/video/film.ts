import type { ComponentType } from "react";

/** A film drawn by the app: `Scene` shows the moment `time`, in seconds. It fills the view that plays it. */
export type DrawnFilm = { duration: number; Scene: ComponentType<{ time: number }> };
