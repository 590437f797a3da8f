import { findText } from "@features/Common/findText";
import type { AppImpl } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";

export type EmptyInsightsTileProps = { title: string; gender: "M" | "F"; randomisingNumber: number };

/** Counts from 1. After the last text comes the first one. */
function textAt(app: AppImpl, position: number) {
  const variants: string[] = [];
  for (;;) {
    const text = findText(app, `insight__empty_description${variants.length + 1}`);
    if (!text) return variants[(position - 1) % variants.length] ?? "";
    variants.push(text);
  }
}

/** Shown to users who have few insights or none. `text` is the position of its text; without it, the clock chooses. */
export class EmptyInsightsTilePresenter extends BasePresenter<EmptyInsightsTileProps> {
  static override readonly missingApp = "EmptyInsightsTilePresenter: app parameter is required";
  private readonly text?: number;
  private gender: "M" | "F" = "M";

  constructor({ app, text }: { app: AppImpl; text?: number }) {
    super({ app });
    this.text = text;
  }

  presentedData(): EmptyInsightsTileProps {
    const second = new Date().getSeconds();
    return {
      title: textAt(this.app, this.text ?? second + 1),
      gender: this.gender,
      randomisingNumber: second,
    };
  }

  protected override onBound() {
    const userManager = this.app.getUserManager();
    this.queries.follow(userManager.query(), ({ profileInfo }) => {
      if (!profileInfo.content) return;
      const gender = profileInfo.content.gender === "F" ? "F" : "M";
      if (gender === this.gender) return;
      this.gender = gender;
      this.present();
    });
    userManager.self();
  }
}
