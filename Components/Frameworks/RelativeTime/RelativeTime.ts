import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { dayjs, type Time } from "../Periods/dayjs";
import { onNewTimeZone } from "../Periods/timeZone";
import { type RelativeText, type RelativeTimeOptions, relativeText } from "./relativeTexts";

type Describe = (time: Time, options?: RelativeTimeOptions) => RelativeText;

/**
 * Gives texts such as "2 minutes ago", and calls its owner when the first of them is out of date, or when the
 * phone has come to another time zone.
 */
export class RelativeTimeSession {
  private changesAt: number | null = null;
  private callback: (() => void) | null = null;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private endTimeZones: (() => void) | undefined;

  constructor(private readonly describe: Describe) {}

  getRelativeTimeSubscribeIfSooner(time: Time, options?: RelativeTimeOptions): string {
    const { text, changesAt } = this.describe(time, options);
    if (this.changesAt === null || changesAt.valueOf() < this.changesAt) {
      this.changesAt = changesAt.valueOf();
      this.schedule();
    }
    return text;
  }

  observe(callback: () => void) {
    this.callback = callback;
    this.endTimeZones ??= onNewTimeZone(() => this.callOwner());
    this.schedule();
  }

  /** Texts that were given out before the session was closed still count when it is observed again. */
  close() {
    this.callback = null;
    this.endTimeZones?.();
    this.endTimeZones = undefined;
    clearTimeout(this.timer);
  }

  private schedule() {
    clearTimeout(this.timer);
    if (!this.callback || this.changesAt === null) return;
    this.timer = setTimeout(() => this.callOwner(), Math.max(0, this.changesAt - Date.now()));
  }

  private callOwner() {
    this.changesAt = null;
    this.callback?.();
  }
}

/** Says when something was: "just now", "yesterday", "on Monday". */
export class RelativeTime extends BaseComponent {
  session() {
    return new RelativeTimeSession((time, options) => this.describe(time, options));
  }

  getRelativeTimePackage(time: Time) {
    return { relativeTimeString: this.describe(time).text };
  }

  buildTimeString(time: Time) {
    return this.getApp().getLocalizer().formatTime(dayjs(time));
  }

  private describe(time: Time, options: RelativeTimeOptions = {}) {
    const app = this.getApp();
    return relativeText(dayjs(time), options, {
      now: dayjs(),
      strings: app.strings(),
      formatTime: (one) => this.buildTimeString(one),
      formatDate: (one) => one.format(app.getUserPreferences().dateFormat),
    });
  }
}

export const newRelativeTime = ({ app }: Pick<ComponentParts, "app">) =>
  new RelativeTime({ app, identifier: "relativetime" });
