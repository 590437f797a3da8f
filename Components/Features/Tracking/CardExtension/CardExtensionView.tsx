import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraKeyboardAwareView } from "@ui/Controls/Containers/KinetraKeyboardAwareView";
import { KinetraActionLink } from "@ui/Controls/Labels/KinetraActionLink";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { KinetraInputNumber } from "@ui/Controls/Numbers/KinetraInputNumber";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableOpacity, View } from "react-native";
import type { CardExtensionProps } from "./CardExtensionPresenter";

type Props = CardExtensionProps & {
  roundedCorners?: boolean;
  onCoveredByKeyboard?(height: number): void;
};

export class CardExtensionView extends PureComponent<Props> {
  private renderLabel() {
    const { footerText, footerIcon, showFooterSpinner, onFooterPressed, footerLinkText, footerLinkAction } =
      this.props;
    if (!footerText && !footerLinkText) return null;
    return (
      <TouchableOpacity role="button" onPress={onFooterPressed} style={styles.row}>
        {showFooterSpinner && <KinetraPulsatingSpinner size="mediumSmall" />}
        {!showFooterSpinner && footerIcon && <Image source={footerIcon} style={styles.icon} />}
        <KinetraLabel aria-live="polite" style={styles.text}>
          {footerText}
        </KinetraLabel>
        {footerLinkText ? (
          <KinetraActionLink onPress={footerLinkAction} style={styles.link}>
            {footerLinkText}
          </KinetraActionLink>
        ) : null}
      </TouchableOpacity>
    );
  }

  private renderField() {
    const { editNumber, editUnit, editStep, editMinValue, editMaxValue, editValueFormatter } = this.props;
    const { onEditValueChanged, onEditValueSubmitted, editActionText, disableLogging, footerText } =
      this.props;
    return (
      <KinetraKeyboardAwareView onCoveredByKeyboard={this.props.onCoveredByKeyboard} style={styles.edit}>
        <KinetraInputNumber
          mode="cardMode"
          autoFocus={false}
          aria-label={footerText}
          value={editNumber}
          unit={editUnit}
          step={editStep}
          formatter={editValueFormatter}
          maxLength={5}
          minValue={editMinValue}
          maxValue={editMaxValue}
          onChangeValue={onEditValueChanged}
        />
        <KinetraButton
          disabled={disableLogging}
          onPress={onEditValueSubmitted}
          style={[Theme.styles.buttonTextPrimary, styles.done, disableLogging && styles.disabled]}
        >
          {editActionText}
        </KinetraButton>
      </KinetraKeyboardAwareView>
    );
  }

  override render() {
    const { footerText, editMode, roundedCorners } = this.props;
    this.componentWillRender();
    if (!footerText && !editMode) return <View />;
    return (
      <View style={[styles.footer, roundedCorners && styles.rounded]}>
        {this.renderLabel()}
        {editMode && this.renderField()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  footer: { overflow: "hidden", backgroundColor: "#f8f8f8" },
  rounded: {
    borderBottomLeftRadius: Theme.cardBorderRadius,
    borderBottomRightRadius: Theme.cardBorderRadius,
  },
  row: { minHeight: 56, flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
  icon: { width: 24, height: 24 },
  text: { flexShrink: 1, fontSize: 11, color: Theme.colors.common.text },
  link: { color: Theme.colors.common.text },
  edit: { gap: 16, paddingBottom: 16 },
  done: { height: 40, alignSelf: "center", minWidth: 140 },
  disabled: { backgroundColor: "#808080" },
});
