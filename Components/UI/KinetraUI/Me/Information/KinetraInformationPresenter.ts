/*
 * Hands a title and ready text sections to the information page, and can hold the text back for a
 * moment. With largeData on iOS the first presentation has no sections; binding starts a timer
 * that fills them in and presents again, and release stops that timer.
 */
import type { AppImpl } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import type { Screens } from "@ui/Navigation/Screens";
import type { KinetraInformationProps } from "./KinetraInformationView";

type Parts = { app: AppImpl } & Screens["KinetraInformationView"];

/** On iOS a long page slides in empty, which keeps the movement smooth. */
const FILL_AFTER_MS = 500;

/** A page of text. Who opens it provides the text. */
export class KinetraInformationPresenter extends BasePresenter<KinetraInformationProps> {
  static override readonly missingApp = "KinetraInformationPresenterApp parameter is required";
  private readonly parts: Parts;
  private isFilled: boolean;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(parts: Parts) {
    super(parts);
    this.parts = parts;
    // Any combination other than large data on iOS shows its text in the first presentation and
    // starts no timer.
    this.isFilled = !parts.largeData || parts.app.getPlatform() !== "ios";
  }

  presentedData(): KinetraInformationProps {
    const { app, title, text, largeData } = this.parts;
    return {
      title: title.toUpperCase(),
      text: this.isFilled ? text : [],
      largeData,
      onBack: () => getUi(app).exitScreen(),
    };
  }

  protected override onBound() {
    if (!this.isFilled) this.timer = setTimeout(this.fill, FILL_AFTER_MS);
  }

  /**
   * clearTimeout accepts undefined, so this also works when no timer was started.
   */
  protected override onReleased() {
    clearTimeout(this.timer);
  }

  /**
   * An arrow function, because setTimeout calls it without the presenter as its this.
   */
  private readonly fill = () => {
    this.isFilled = true;
    this.present();
  };
}
