/** How long to wait for a daemon or another app before giving up. They normally answer or time out much sooner. */
export const ANSWER_TIME = 2 * 60_000;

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
