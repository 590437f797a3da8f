/*
 * Draws the footer of a body card: a pressable row with spinner or icon, text and link, and below
 * it the field and button while editing. It keeps no state of its own; what is shown comes from
 * the props, and touches go back through their callbacks. When the field appears, the view
 * measures itself and asks the surrounding list to scroll if the tab bar would cover it.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraKeyboardAwareView } from "@ui/Controls/Containers/KinetraKeyboardAwareView";
import { KinetraActionLink } from "@ui/Controls/Labels/KinetraActionLink";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { KinetraInputNumber } from "@ui/Controls/Numbers/KinetraInputNumber";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import {
  Dimensions,
  Image,
  StyleSheet,
  TouchableOpacity,
  TouchableWithoutFeedback,
  View,
} from "react-native";
import type { CardExtensionProps } from "./CardExtensionPresenter";

type Props = CardExtensionProps & {
  roundedCorners?: boolean;
  /** Given by the list: scrolls it until a covered field can be seen. */
  onNeedsScrollToBeVisible?(distance: number): void;
};

/**
 * Space kept free between the footer and the tab bar, in layout units.
 */
const MARGIN = 20;

export class CardExtensionView extends PureComponent<Props> {
  /**
   * Attached only when there is something to draw, hence the optional access when measuring.
   */
  private readonly footer = createRef<View>();

  /**
   * Reacts to the opening of the field alone. The props also change while the user types, and
   * scrolling on those updates would move the list under the user's fingers.
   */
  override componentDidUpdate(previous: Props) {
    if (this.props.editMode && !previous.editMode) this.bringIntoView();
  }

  private bringIntoView() {
    const bottom = Dimensions.get("window").height - Theme.tabBarHeight();
    // The last argument is the footer's distance from the top of the page. In a window 800 high
    // with a tab bar of 80, the free area ends at 720; a footer at 640 that is 130 high gives 640
    // + 130 + 20 - 720 = 70, so the list is asked to scroll by 70. Zero or less means that it
    // already fits.
    this.footer.current?.measure((_x, _y, _width, height, _pageX, top) => {
      const covered = top + height + MARGIN - bottom;
      if (covered > 0) this.props.onNeedsScrollToBeVisible?.(covered);
    });
  }

  /**
   * The text is a polite live region, so screen readers announce the change from saving to success
   * or error without the focus having to move. The spinner and the icon exclude each other.
   */
  private renderLabel() {
    const { footerText, footerIcon, showFooterSpinner, onFooterPressed, footerLinkText, footerLinkAction } =
      this.props;
    if (!footerText && !footerLinkText) return null;
    return (
      <TouchableOpacity role="button" onPress={onFooterPressed} style={styles.row}>
        {showFooterSpinner && <KinetraPulsatingSpinner size="mediumSmall" />}
        {!showFooterSpinner && footerIcon && <Image source={footerIcon} style={styles.icon} />}
        <KinetraLabel aria-live="polite" look="caption" style={styles.text}>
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

  /** Takes touches that just miss the field, which would otherwise open the card's page. */
  private renderField() {
    // autoFocus is off, so opening the field doesn't raise the keyboard by itself. Once the
    // keyboard covers the field, the container reports to the same scroll handler that
    // bringIntoView uses.
    const { editNumber, editUnit, editStep, editMinValue, editMaxValue, editValueFormatter } = this.props;
    // The button is both disabled and greyed by disableLogging, so an empty field can't be
    // submitted from here.
    const { onEditValueChanged, onEditValueSubmitted, editActionText, disableLogging, footerText } =
      this.props;
    return (
      <TouchableWithoutFeedback accessible={false} focusable={false}>
        <KinetraKeyboardAwareView
          onCoveredByKeyboard={this.props.onNeedsScrollToBeVisible}
          style={styles.edit}
        >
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
      </TouchableWithoutFeedback>
    );
  }

  override render() {
    const { footerText, editMode, roundedCorners } = this.props;
    this.componentWillRender();
    // Without text or field, even the coloured background is left out. This is the case for a
    // percentage that needs no new target.
    if (!footerText && !editMode) return <View />;
    return (
      <View ref={this.footer} style={[styles.footer, roundedCorners && styles.rounded]}>
        {this.renderLabel()}
        {editMode && this.renderField()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  footer: { overflow: "hidden", backgroundColor: Theme.colors.common.cardFooter },
  rounded: {
    borderBottomLeftRadius: Theme.cardBorderRadius,
    borderBottomRightRadius: Theme.cardBorderRadius,
  },
  row: { minHeight: 56, flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
  icon: { width: 24, height: 24 },
  text: { flexShrink: 1, color: Theme.colors.common.text },
  link: { color: Theme.colors.common.text },
  edit: { gap: 16, paddingBottom: 16 },
  done: { height: 40, alignSelf: "center", minWidth: 140 },
  disabled: { backgroundColor: "#808080" },
});
