/*
 * Supplies the splash view with no props at all.
 */
import { BasePresenter } from "../Binding/BasePresenter";

export class KinetraSplashPresenter extends BasePresenter {
  presentedData() {
    return {};
  }
}
