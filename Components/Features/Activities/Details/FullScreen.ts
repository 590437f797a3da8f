import type { FullScreenMode } from "./PageViewProps";

/** The map or a graph alone on the screen. A graph opened from the map leads back to it. */
export class FullScreen {
  mode: FullScreenMode = null;
  private last: FullScreenMode = null;

  enter(mode: FullScreenMode) {
    if (mode === this.mode) return;
    this.last = this.mode;
    this.mode = mode;
  }

  leave() {
    this.mode = this.last;
    this.last = null;
  }
}
