import { findText } from "@features/Common/findText";
import type { AppImpl } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";

export type EmptyInsightsTileProps = { title: string; gender: "M" | "F"; randomisingNumber: number };

function textVariantOf(app: AppImpl, second: number) {
  const variants: string[] = [];
  for (;;) {
    const text = findText(app, `insight__empty_description${variants.length + 1}`);
    if (!text) return variants[second % variants.length] ?? "";
    variants.push(text);
  }
}

/** Shown to users who have no insights yet. */
export class EmptyInsightsTilePresenter extends BasePresenter<EmptyInsightsTileProps> {
  static override readonly missingApp = "EmptyInsightsTilePresenter: app parameter is required";
  private gender: "M" | "F" = "M";

  /** Of several texts, that of the second is shown, unless one is named. */
  private readonly text?: number;

  constructor({ app, text }: { app: AppImpl; text?: number }) {
    super({ app });
    this.text = text;
  }

  presentedData(): EmptyInsightsTileProps {
    const second = new Date().getSeconds();
    return {
      title: textVariantOf(this.app, this.text ? this.text - 1 : second),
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
