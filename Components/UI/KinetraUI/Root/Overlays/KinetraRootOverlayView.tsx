/*
 * Draws the waiting cover with an optional message, loader and confirm button, or nothing while it
 * is not shown. The overlay mode picks the background, text and loader colours from three tables,
 * so a new mode needs an entry in each.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraLoader } from "@ui/Controls/Loaders/KinetraLoader";
import { spoken } from "@ui/Controls/spoken";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import type { RootOverlayProps } from "./KinetraRootOverlayPresenter";
import { OverlayPage } from "./OverlayPage";

export class KinetraRootOverlayView extends PureComponent<RootOverlayProps> {
  override render() {
    this.componentWillRender();
    const { isOverlayShown, overlayMode, messageLabel, showLoader, showDialog } = this.props;
    if (!isOverlayShown) return null;
    // The key changes as soon as there is a dialog, so React mounts a new page instead of updating
    // the waiting one. While waiting, the back key is left to others; a dialog takes it without a
    // handler, so only the button can answer.
    return (
      <OverlayPage
        key={showDialog ? "question" : "wait"}
        role={showDialog ? "alertdialog" : "dialog"}
        aria-label={messageLabel ?? spoken.progress}
        style={[styles.layer, layers[overlayMode]]}
        leavesBackKey={!showDialog}
      >
        {messageLabel ? (
          <KinetraLabel look="largeBody" style={[styles.message, texts[overlayMode]]}>
            {messageLabel}
          </KinetraLabel>
        ) : null}
        {showLoader ? <KinetraLoader style={styles.part} color={loaderColors[overlayMode]} /> : null}
        {showDialog ? this.renderDialog() : null}
      </OverlayPage>
    );
  }

  private renderDialog() {
    const { dialogButtonText, onDialogPressed } = this.props;
    return (
      <View style={styles.part}>
        <KinetraButton style={Theme.styles.buttonTextPrimary} onPress={onDialogPressed}>
          {dialogButtonText}
        </KinetraButton>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center", padding: 32 },
  message: { textAlign: "center", lineHeight: 20 },
  part: { height: 80, alignItems: "center", justifyContent: "center" },
});

/**
 * The last two hex digits are the opacity: 80 is 128 of 255, about half, so the screens shine
 * through.
 */
const layers = StyleSheet.create({
  transparent: { backgroundColor: "#44444480" },
  solid: { backgroundColor: Theme.colors.common.surface },
});

/**
 * Undefined leaves the choice of colour to the loader.
 */
const loaderColors = { transparent: Theme.colors.dark.text, solid: undefined };

const texts = StyleSheet.create({
  transparent: { ...Theme.styles.textOnPicture, color: Theme.colors.dark.text },
  solid: { color: Theme.colors.common.text },
});
