/*
 * Shows a spinner, a tick that grows into place or nothing, inside a box of fixed size.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { StyleSheet, View } from "react-native";
import { KinetraPulsatingSpinner } from "../Loaders/KinetraPulsatingSpinner";
import { KinetraExpandingIcon } from "./KinetraExpandingIcon";

export type KinetraAnimatedRadioProps = { selected?: boolean; updating?: boolean; visible?: boolean };

/** Marks the chosen option, or the one that is being stored. */
export class KinetraAnimatedRadio extends PureComponent<KinetraAnimatedRadioProps> {
  /**
   * The order of the checks sets the priority: a hidden radio shows nothing even while updating,
   * and an updating one shows the spinner even if it is selected.
   */
  private renderMark() {
    const { selected, updating, visible = true } = this.props;
    if (!visible) return null;
    if (updating) return <KinetraPulsatingSpinner size="mediumSmall" revsPerSec={3} style={styles.mark} />;
    return selected ? <KinetraExpandingIcon icon="tickCircle" style={styles.mark} /> : null;
  }

  override render() {
    // The box is drawn even when it is empty, so the content beside it does not move when a mark
    // comes or goes.
    return <View style={styles.mark}>{this.renderMark()}</View>;
  }
}

const styles = StyleSheet.create({ mark: { width: 24, height: 24 } });
