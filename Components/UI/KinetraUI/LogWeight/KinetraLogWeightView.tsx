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
  override render() {
    const { logButtonText, editNumber, editUnit, editStep, editMinValue, editMaxValue } = this.props;
    const { editValueFormatter, onEditValueChanged, onEditValueSubmitted, onBack } = this.props;
    const { editActionText, logButtonDisabled } = this.props;
    this.componentWillRender();
    return (
      <KinetraScreenBackground>
        <KinetraLabel role="heading" style={styles.heading}>
          {logButtonText}
        </KinetraLabel>
        <View style={styles.middle}>
          <KinetraInputNumber
            mode="formInlineMode"
            theme="dark"
            autoFocus
            aria-label={logButtonText}
            value={editNumber}
            unit={editUnit}
            step={editStep}
            minValue={editMinValue}
            maxValue={editMaxValue}
            maxLength={5}
            formatter={editValueFormatter}
            onChangeValue={onEditValueChanged}
            style={styles.field}
          />
          <KinetraButton
            disabled={logButtonDisabled}
            onPress={onEditValueSubmitted}
            style={[Theme.styles.buttonTextPrimary, styles.done, logButtonDisabled && styles.disabled]}
          >
            {editActionText}
          </KinetraButton>
        </View>
        <View style={styles.rest} />
        <KinetraBackButton useDarkTheme onPress={onBack} style={styles.back} />
      </KinetraScreenBackground>
    );
  }
}

const styles = StyleSheet.create({
  heading: { marginTop: 26, marginHorizontal: 72, fontSize: 16, color: "#ffffff", textAlign: "center" },
  middle: { flex: 2, alignItems: "center", justifyContent: "center", gap: 32 },
  field: { alignSelf: "stretch", marginHorizontal: 16 },
  done: { minHeight: 40, minWidth: 140 },
  disabled: { opacity: 0.4 },
  rest: { flex: 1 },
  back: { position: "absolute", top: 16, left: 16 },
});
