/*
 * Draws one step of pairing from the presenter's props and keeps no state of its own. An error
 * screen takes the whole page; otherwise the page shows its texts, the PIN field if pinLength is a
 * number, and the device in its ring if there are pictures.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraDeviceIconStatus } from "@ui/Controls/Images/KinetraDeviceIconStatus";
import { KinetraPINPad } from "@ui/Controls/Inputs/KinetraPINPad";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { GrowingDisc } from "@ui/Controls/Loaders/GrowingDisc";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet } from "react-native";
import type { PairDeviceProps } from "./PairDevicePresenter";
import { PairingPage } from "./PairingPage";
import { Ring } from "./Ring";

export class PairDeviceView extends PureComponent<PairDeviceProps> {
  private renderDevice() {
    const { deviceImages, successColor } = this.props;
    if (deviceImages.length === 0) return null;
    // The ring turns until successColor is set, then the growing disc takes its place. The disc
    // stands before the icons because later siblings are drawn on top.
    return (
      <Ring state={successColor === null ? "turning" : "none"}>
        {successColor && <GrowingDisc color={successColor} testID="Pairing Successful" />}
        <KinetraDeviceIconStatus deviceImages={deviceImages} />
      </Ring>
    );
  }

  /**
   * Both controls in the footer report to the presenter, which decides by the failure what they
   * do. The link is left out when the screen has no actionLabel.
   */
  private renderError({
    title,
    message,
    image,
    button,
    actionLabel,
  }: NonNullable<PairDeviceProps["errorScreen"]>) {
    const { onBack, onHelp, onFooterButtonPressed, onForward } = this.props;
    const footer = (
      <>
        <KinetraButton onPress={onFooterButtonPressed} style={Theme.styles.buttonTextPrimary}>
          {button}
        </KinetraButton>
        {actionLabel && (
          <KinetraLabel onPress={onForward} style={styles.action}>
            {actionLabel}
          </KinetraLabel>
        )}
      </>
    );
    return (
      <PairingPage title={title} onBack={onBack} onHelp={onHelp} footer={footer}>
        <KinetraLabel look="strong" style={styles.message}>
          {message}
        </KinetraLabel>
        <Image source={image} resizeMode="contain" style={styles.image} />
      </PairingPage>
    );
  }

  override render() {
    // The rest goes to PairingPage as a whole. It draws the texts and uses the handlers for back
    // and help; the others, such as deviceImages, have no effect there.
    const { errorScreen, pinLength, isWrongPin, onPinInserted, ...page } = this.props;
    this.componentWillRender();
    if (errorScreen) return this.renderError(errorScreen);
    // The presenter also sets isWrongPin when the connection failed at the PIN field, so the
    // subtitle gets the error colour and the test id in that case, too.
    return (
      <PairingPage {...page} isError={isWrongPin} subtitleId={isWrongPin ? "Wrong Pin Error" : undefined}>
        {pinLength !== null && (
          <KinetraPINPad
            digits={pinLength}
            isError={isWrongPin}
            onPinInserted={onPinInserted}
            style={styles.pin}
          />
        )}
        {this.renderDevice()}
      </PairingPage>
    );
  }
}

const styles = StyleSheet.create({
  pin: { marginTop: 24 },
  message: {
    paddingHorizontal: 32,
    lineHeight: 18,
    color: Theme.colors.common.quietText,
    textAlign: "center",
  },
  image: { alignSelf: "center", width: 240, height: 180, marginTop: 24 },
  action: { fontSize: 13 },
});
