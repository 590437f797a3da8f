import { PureComponent } from "@ui/Binding/PureComponent";
import { Wheel } from "#phone/pickers";
import { PickerPanel, type PickerPanelProps } from "./PickerPanel";

export type KinetraListPickerProps = PickerPanelProps & {
  /** Each text once: it is the entry's label and its value. */
  itemStrings?: string[];
  value?: string;
  onValueChange?(value: string): void;
  /** What a screen reader calls the list. */
  "aria-label"?: string;
};

/** Chooses from a list on iOS; other phones have `showListPicker`. */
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
