/** If the finger rested this long (in milliseconds) before it was lifted, there is no swing. */
const REST = 50;

/** Measures the speed of a finger in pixels per millisecond. */
export class Speedometer {
  private speed = 0;
  private lastTime = 0;

  start(time: number) {
    this.speed = 0;
    this.lastTime = time;
  }

  move(way: number, time: number) {
    const passed = time - this.lastTime;
    if (passed > 0) this.speed = way / passed;
    this.lastTime = time;
  }

  getSpeed(time: number) {
    return time - this.lastTime > REST ? 0 : this.speed;
  }
}
