const WANTED = 5;

/** Opens what is meant for the few who know: five taps, none of them long after the one before. */
export class QuickTaps {
  private count = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly pause: number,
    private readonly open: () => void,
  ) {}

  tap() {
    clearTimeout(this.timer);
    this.count++;
    if (this.count < WANTED) {
      this.timer = setTimeout(() => this.reset(), this.pause);
      return this.count;
    }
    this.reset();
    this.open();
    return WANTED;
  }

  reset() {
    clearTimeout(this.timer);
    this.count = 0;
  }
}
