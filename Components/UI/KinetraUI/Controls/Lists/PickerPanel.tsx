/*
 * Places a box at the bottom of its parent, with a bar of buttons above the caller's picker. It
 * keeps no state: the buttons and the back key only call the owner's callbacks.
 */
import { testProps } from "@ui/Binding/testProps";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { BackKey } from "../Containers/BackKey";
import { FocusedView } from "../Containers/FocusedView";
import { KinetraLabel } from "../Labels/KinetraLabel";

export type PickerPanelProps = {
  /**
   * Without this text there is no cancel button, though the back key still calls `onCancel` if it
   * is given.
   */
  cancelLabel?: string;
  /**
   * If it is missing, the back key counts as done.
   */
  onCancel?(): void;
  doneLabel?: string;
  onDone?(): void;
};

/** For iOS: a panel that slides up from the bottom. Its owner has to remove it. */
export function PickerPanel(props: PickerPanelProps & { children: ReactNode }) {
  // The empty View stands in for the cancel button, because "space-between" would move a lone done
  // button to the left.
  return (
    <FocusedView style={styles.panel}>
      <BackKey onPress={props.onCancel ?? props.onDone} />
      <View style={styles.bar}>
        {props.cancelLabel ? (
          <TouchableOpacity onPress={props.onCancel} style={styles.button}>
            <KinetraLabel look="largeBody" style={styles.label}>
              {props.cancelLabel}
            </KinetraLabel>
          </TouchableOpacity>
        ) : (
          <View />
        )}
        <TouchableOpacity {...testProps("Ok")} onPress={props.onDone} style={styles.button}>
          <KinetraLabel look="largeBody" style={styles.label}>
            {props.doneLabel}
          </KinetraLabel>
        </TouchableOpacity>
      </View>
      {props.children}
    </FocusedView>
  );
}

/**
 * A label line of 16 with a padding of 16 above and below fills the bar's minimum of 48.
 */
const styles = StyleSheet.create({
  panel: {
    position: "absolute",
    bottom: 0,
    width: "100%",
    paddingBottom: 16,
    backgroundColor: Theme.colors.common.surface,
    boxShadow: "0 0 12px #00000033",
  },
  bar: { minHeight: 48, flexDirection: "row", justifyContent: "space-between" },
  button: { padding: 16, flexShrink: 1 },
  label: { lineHeight: 16 },
});
