import type { FullScreenMode } from "./PageViewProps";

/** Shows the map or a graph in full screen. A graph that was opened from the map leads back to it. */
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
