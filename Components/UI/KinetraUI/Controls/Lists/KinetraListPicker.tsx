import { StyleSheet, TouchableOpacity, View } from "react-native";
import { Wheel } from "#phone/pickers";
import { PureComponent } from "../../Binding/PureComponent";
import { Theme } from "../../Theme/Theme";
import { KinetraLabel } from "../Labels/KinetraLabel";

export type KinetraListPickerProps = {
  /** Each text once: it is the entry's label and its value. */
  itemStrings?: string[];
  value?: string;
  onValueChange?(value: string): void;
  doneLabel?: string;
  cancelLabel?: string;
  onDone?(): void;
  onCancel?(): void;
};

/** The wheel that iOS screens slide up from the bottom; its owner takes it away again. */
export class KinetraListPicker extends PureComponent<KinetraListPickerProps> {
  override render() {
    const {
      itemStrings = [],
      value = "",
      onValueChange,
      doneLabel,
      cancelLabel,
      onDone,
      onCancel,
    } = this.props;
    this.componentWillRender();
    return (
      <View style={styles.panel}>
        <View style={styles.bar}>
          {cancelLabel ? (
            <TouchableOpacity onPress={onCancel} style={styles.button}>
              <KinetraLabel style={styles.label}>{cancelLabel}</KinetraLabel>
            </TouchableOpacity>
          ) : (
            <View />
          )}
          <TouchableOpacity onPress={onDone} style={styles.button}>
            <KinetraLabel style={styles.label}>{doneLabel}</KinetraLabel>
          </TouchableOpacity>
        </View>
        <Wheel
          labels={itemStrings}
          selected={Math.max(0, itemStrings.indexOf(value))}
          onSelect={(index) => onValueChange?.(itemStrings[index])}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  panel: {
    position: "absolute",
    bottom: 0,
    width: Theme.screenWidth(),
    paddingBottom: 16,
    backgroundColor: "#ffffff",
    boxShadow: "0 0 12px #00000033",
  },
  bar: { minHeight: 48, flexDirection: "row", justifyContent: "space-between" },
  button: { padding: 16, flexShrink: 1 },
  label: { color: Theme.colors.common.text, fontSize: 14, lineHeight: 16 },
});
