/*
 * Draws the weight page from the presenter's props: a back button, a heading, the number field and
 * the button that submits. It keeps no state; edits and taps go straight to the callbacks in the
 * props.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraBackButton } from "@ui/Controls/Buttons/KinetraBackButton";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraScreenBackground } from "@ui/Controls/Containers/KinetraScreenBackground";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraInputNumber } from "@ui/Controls/Numbers/KinetraInputNumber";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import type { KinetraLogWeightProps } from "./KinetraLogWeightPresenter";

export class KinetraLogWeightView extends PureComponent<KinetraLogWeightProps> {
  /**
   * `editNumber` is the weight from the profile, not what is being typed, so the field itself has
   * to hold the text during an edit. `maxLength` leaves room for a value such as 177.5.
   */
  override render() {
    const { props } = this;
    // React has no such lifecycle method and does not call it, so `render` has to.
    this.componentWillRender();
    return (
      <KinetraScreenBackground>
        <KinetraBackButton useDarkTheme onPress={props.onBack} style={Theme.styles.topLeft} />
        <KinetraLabel role="heading" style={styles.heading}>
          {props.logButtonText}
        </KinetraLabel>
        <View style={styles.middle}>
          <KinetraInputNumber
            mode="formInlineMode"
            theme="dark"
            autoFocus
            aria-label={props.logButtonText}
            value={props.editNumber}
            unit={props.editUnit}
            step={props.editStep}
            minValue={props.editMinValue}
            maxValue={props.editMaxValue}
            maxLength={5}
            formatter={props.editValueFormatter}
            onChangeValue={props.onEditValueChanged}
            style={styles.field}
          />
          <KinetraButton
            disabled={props.logButtonDisabled}
            onPress={props.onEditValueSubmitted}
            style={[Theme.styles.buttonTextPrimary, styles.done, props.logButtonDisabled && styles.disabled]}
          >
            {props.editActionText}
          </KinetraButton>
        </View>
        <View style={styles.rest} />
      </KinetraScreenBackground>
    );
  }
}

/**
 * `middle` and `rest` share the height that the heading leaves in the ratio 2 to 1. Of 600 points
 * the field and button are centred in the upper 400, which keeps them above the middle of the
 * page. The equal side margins of the heading keep its text centred.
 */
const styles = StyleSheet.create({
  heading: {
    marginTop: 26,
    marginHorizontal: 72,
    fontSize: 16,
    color: Theme.colors.dark.text,
    textAlign: "center",
  },
  middle: { flex: 2, alignItems: "center", justifyContent: "center", gap: 32 },
  field: { alignSelf: "stretch", marginHorizontal: 16 },
  done: { minHeight: 40, minWidth: 140 },
  disabled: { opacity: 0.4 },
  rest: { flex: 1 },
});
