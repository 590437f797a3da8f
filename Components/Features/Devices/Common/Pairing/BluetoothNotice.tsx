/*
 * Tells the user that Bluetooth is off and, on Android, offers a button to its settings. One
 * function gathers the texts and the action from the app, and the component draws them, so
 * presenters can pass the notice on as plain props.
 */
import type { AppImpl } from "@framework";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";

export type BluetoothNoticeProps = {
  text: string;
  /** Null if the phone does not let apps open its settings. */
  settingsLabel: string | null;
  openSettingsScreen(): void;
};

export const describeBluetoothOff = (app: AppImpl): BluetoothNoticeProps => ({
  text: app.strings().discover_device_page__no_connection_instructions,
  settingsLabel: app.getPlatform() === "android" ? app.strings().settings_label : null,
  // Asks the first connector, whichever device type is being paired. Without connectors the
  // optional chaining makes the press do nothing, and `void` marks the result as ignored on
  // purpose.
  openSettingsScreen: () => void app.getConnectors().at(0)?.openBluetoothSettings(),
});

/**
 * The alert role lets screen readers announce the text when it appears. Without a settings label
 * the text stands alone.
 */
export const BluetoothNotice = ({ text, settingsLabel, openSettingsScreen }: BluetoothNoticeProps) => (
  <>
    <KinetraLabel role="alert" look="body" style={styles.text}>
      {text}
    </KinetraLabel>
    {settingsLabel && (
      <KinetraButton onPress={openSettingsScreen} style={Theme.styles.buttonTextPrimary}>
        {settingsLabel}
      </KinetraButton>
    )}
  </>
);

const styles = StyleSheet.create({
  text: { color: Theme.colors.error, textAlign: "center" },
});
