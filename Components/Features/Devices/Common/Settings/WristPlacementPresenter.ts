import type { AppImpl } from "@framework";
import type { Presenter } from "@ui/Binding/Presenter";
import { getUi } from "@ui/getUi";
import type { Screens } from "@ui/Navigation/Screens";

export type WristPlacementProps = {
  wristPlacementTitle: string;
  wristPlacementSubtitle: string;
  wristPlacementValues: string[];
  wristPlacementSelectedValue: string;
  doneLabel: string;
  onValueChanged(text: string): void;
  onBack(): void;
};

export class WristPlacementPresenter implements Presenter<WristPlacementProps> {
  private readonly props: WristPlacementProps;

  constructor({ app, device, onValueChanged }: { app: AppImpl } & Screens["WristPlacementView"]) {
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

  viewWillUpdate() {}

  viewWillNotUpdate() {}
}
