import { PureComponent } from "@ui/Binding/PureComponent";
import { Wheel } from "#phone/pickers";
import { PickerPanel, type PickerPanelProps } from "./PickerPanel";

export type KinetraListPickerProps = PickerPanelProps & {
  /** Texts that are both label and value. They must differ from one another. */
  itemStrings?: string[];
  value?: string;
  onValueChange?(value: string): void;
  /** Read out by screen readers. */
  "aria-label"?: string;
};

/** For iOS only. Other phones use the dialog `showListPicker`. */
export class KinetraListPicker extends PureComponent<KinetraListPickerProps> {
  override render() {
    const { itemStrings = [], value = "", onValueChange, "aria-label": label, ...panel } = this.props;
    this.componentWillRender();
    return (
      <PickerPanel {...panel}>
        <Wheel
          accessibilityLabel={label}
          labels={itemStrings}
          selected={Math.max(0, itemStrings.indexOf(value))}
          onSelect={(index) => onValueChange?.(itemStrings[index])}
        />
      </PickerPanel>
    );
  }
}
