/*
 * Prepares the texts for choosing a wrist and passes the caller's onValueChanged through
 * untouched. The props are built once from the device record, so later changes to the device do
 * not reach an open page.
 */
import type { AppImpl } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import type { Screens } from "@ui/Navigation/Screens";

export type WristPlacementProps = {
  wristPlacementTitle: string;
  wristPlacementSubtitle: string;
  /**
   * Left comes first and right second, the same order in which the view shows its two pictures.
   */
  wristPlacementValues: string[];
  wristPlacementSelectedValue: string;
  doneLabel: string;
  /**
   * Receives one of the translated labels and not "left" or "right", so the caller has to map it
   * back.
   */
  onValueChanged(text: string): void;
  onBack(): void;
};

export class WristPlacementPresenter extends BasePresenter<WristPlacementProps> {
  private readonly props: WristPlacementProps;

  constructor({ app, device, onValueChanged }: { app: AppImpl } & Screens["WristPlacementView"]) {
    super({ app });
    const strings = app.strings();
    const { wrist_placement_left: left, wrist_placement_right: right } = strings;
    this.props = {
      wristPlacementTitle: strings.wrist_placement_title,
      wristPlacementSubtitle: strings.wrist_placement_subtitle,
      wristPlacementValues: [left, right],
      wristPlacementSelectedValue: device.settings.wristPlacement === "left" ? left : right,
      doneLabel: strings.done_button,
      onValueChanged,
      onBack: () => getUi(app).exitScreen(),
    };
  }

  presentedData() {
    return this.props;
  }
}
