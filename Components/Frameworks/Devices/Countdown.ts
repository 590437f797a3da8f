/** One timer at a time: starting it anew cancels the one that runs. */
export class Countdown {
  private timer: ReturnType<typeof setTimeout> | undefined;

  start(milliseconds: number, onEnd: () => void) {
    this.cancel();
    this.timer = setTimeout(onEnd, milliseconds);
  }

  cancel() {
    clearTimeout(this.timer);
  }
}
