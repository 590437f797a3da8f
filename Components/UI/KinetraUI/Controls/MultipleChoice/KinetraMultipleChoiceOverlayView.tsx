/*
 * Draws a modal dialog with a list of options and a cancel button below it. It holds no state: the
 * props decide whether it is there, and presses are passed on to their callbacks. Neither an
 * option nor cancel hides the dialog here; it stays until the owner sets isOverlayShown to false.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { Theme } from "@ui/Theme/Theme";
import {
  Image,
  type ImageSourcePropType,
  Modal,
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
} from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { spoken } from "../spoken";

export type ChoiceOption = {
  optionIcon?: ImageSourcePropType;
  /**
   * Also serves as React key and test id, so no two options of one dialog may have the same text.
   */
  optionText: string;
  onOptionPressed(): void;
};

/**
 * Everything but the flag is optional, because a hidden dialog needs nothing else.
 */
export type KinetraMultipleChoiceOverlayProps = {
  isOverlayShown: boolean;
  multipleChoiceOverlayOptions?: ChoiceOption[];
  cancelDialogButtonText?: string;
  onCancelPressed?(): void;
};

/** A dialog with several options that covers the screen. */
export class KinetraMultipleChoiceOverlayView extends PureComponent<KinetraMultipleChoiceOverlayProps> {
  /**
   * The callback is called without arguments, so the press event does not reach it.
   */
  private renderOption = ({ optionIcon, optionText, onOptionPressed }: ChoiceOption) => (
    <TouchableOpacity
      key={optionText}
      {...testProps(optionText)}
      onPress={() => onOptionPressed()}
      style={styles.option}
    >
      {optionIcon && <Image source={optionIcon} resizeMode="contain" style={styles.icon} />}
      <KinetraLabel look="largeBody" style={styles.text}>
        {optionText}
      </KinetraLabel>
    </TouchableOpacity>
  );

  override render() {
    const {
      isOverlayShown,
      multipleChoiceOverlayOptions = [],
      cancelDialogButtonText,
      onCancelPressed,
    } = this.props;
    // Returning null unmounts the modal, so the position of the list is not kept for the next
    // time.
    if (!isOverlayShown) return null;
    // Shared by the cancel button and the modal's close request, such as the Android back button.
    // Without a handler both do nothing.
    const cancel = () => onCancelPressed?.();
    return (
      <Modal transparent aria-label={spoken.menu} animationType="fade" onRequestClose={cancel}>
        <View style={styles.cover}>
          <View
            {...testProps("KinetraMultipleChoiceOverlayView")}
            style={[styles.dialog, { width: Theme.screenWidth() - 48 }]}
          >
            <ScrollView>{multipleChoiceOverlayOptions.map(this.renderOption)}</ScrollView>
            <TouchableOpacity onPress={cancel} style={styles.cancel}>
              <KinetraLabel look="largeBody" style={styles.cancelText}>
                {cancelDialogButtonText}
              </KinetraLabel>
            </TouchableOpacity>
          </View>
        </View>
      </Modal>
    );
  }
}

/**
 * The dialog takes at most 90% of the height. The options scroll, while the cancel button stands
 * outside the scroll view and stays in reach. Since the dialog clips its content at the rounded
 * corners, the negative outline offsets draw the focus outline inside the buttons, where it is not
 * cut off.
 */
const styles = StyleSheet.create({
  cover: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(68, 68, 68, 0.4)",
  },
  dialog: {
    maxHeight: "90%",
    borderRadius: 4,
    backgroundColor: Theme.colors.common.surface,
    overflow: "hidden",
  },
  option: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: Theme.colors.common.gray,
    outlineOffset: -2,
  },
  icon: { width: 24, height: 24 },
  text: { flexShrink: 1, lineHeight: 20 },
  cancel: { height: 64, alignItems: "center", justifyContent: "center", outlineOffset: -2 },
  cancelText: { color: Theme.colors.error },
});
