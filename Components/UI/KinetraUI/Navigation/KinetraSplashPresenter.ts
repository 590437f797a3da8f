import type { AppImpl } from "@framework";
import { BasePresenter } from "../Binding/BasePresenter";

export class KinetraSplashPresenter extends BasePresenter {
  constructor({ app }: { app: AppImpl }) {
    super();
    if (!app) throw new Error("app parameter is required");
  }

  presentedData() {
    return {};
  }
}
