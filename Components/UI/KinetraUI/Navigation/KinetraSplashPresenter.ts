import type { AppImpl } from "@framework";
import type { Presenter } from "../Binding/Presenter";

export class KinetraSplashPresenter implements Presenter {
  constructor({ app }: { app: AppImpl }) {
    if (!app) throw new Error("app parameter is required");
  }

  presentedData() {
    return {};
  }

  viewWillUpdate() {}

  viewWillNotUpdate() {}
}
