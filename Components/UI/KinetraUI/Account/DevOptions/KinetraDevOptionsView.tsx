/*
 * Lays out the developer options: a choice of server, an address input that appears for a custom
 * server, and one real or simulated switch for each connector. It holds no state, so each press or
 * keystroke goes out through a callback and becomes visible only when new props come in.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraInput } from "@ui/Controls/Inputs/KinetraInput";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraRadioButton } from "@ui/Controls/Toggles/KinetraRadioButton";
import { Theme } from "@ui/Theme/Theme";
import { ScrollView, StyleSheet, View } from "react-native";

export type KinetraDevOptionsProps = {
  serverModes: string[];
  /**
   * An index into serverModes; onServerModeChanged reports its choice in the same way.
   */
  selectedServerModeIndex: number;
  /**
   * The address in force, which can differ from customServerUrl while a new one is being typed.
   */
  currentServerUrl: string;
  showCustomServerText: boolean;
  customServerUrl: string;
  /**
   * The identifier must be unique among the rows, as it serves as the React key and tells
   * onToggleConnectorConfig which row is meant.
   */
  connectorsConfig: { identifier: string; type: string; mocked: boolean }[];
  onBack(): void;
  onServerModeChanged(index: number): void;
  onCustomServerTextChanged(text: string): void;
  onApplyButtonPressed(): void;
  onToggleConnectorConfig(identifier: string): void;
};

/**
 * "WATCH" and "watch" both give "Watch". The text must not be empty, because its first character
 * is read without a check.
 */
const capitalised = (text: string) => text[0].toUpperCase() + text.slice(1).toLowerCase();

export class KinetraDevOptionsView extends PureComponent<KinetraDevOptionsProps> {
  /**
   * The input shows the value from the props, so onCustomServerTextChanged has to bring each typed
   * text back as customServerUrl. The keyboard's submit key and the Apply button do the same
   * thing.
   */
  private renderCustomServer() {
    const { customServerUrl, onCustomServerTextChanged, onApplyButtonPressed } = this.props;
    return (
      <>
        <View style={styles.address}>
          <KinetraInput
            editable
            aria-label="Custom server"
            value={customServerUrl}
            onChangeText={onCustomServerTextChanged}
            onSubmitEditing={onApplyButtonPressed}
            style={styles.input}
          />
          <KinetraButton onPress={onApplyButtonPressed} style={Theme.styles.buttonTextPrimary}>
            Apply
          </KinetraButton>
        </View>
        <KinetraLabel look="body">
          Note that a Custom Configuration is only supported by mock device connectors.
        </KinetraLabel>
      </>
    );
  }

  /**
   * An arrow function, because it is handed to map by itself and still needs "this" for the
   * callback.
   */
  private renderConnector = ({ identifier, type, mocked }: KinetraDevOptionsProps["connectorsConfig"][0]) => {
    const name = capitalised(type);
    // The index of the pressed option is dropped and only the identifier is reported; the receiver
    // works out the new state from the old one. The selected option follows "mocked", with 0 for
    // real and 1 for simulated.
    return (
      <View key={identifier} style={styles.connector}>
        <KinetraLabel look="body">{name}</KinetraLabel>
        <KinetraRadioButton
          aria-label={name}
          testId={`Connector ${identifier} Configuration Options`}
          options={["Real", "Mocked"]}
          selected={mocked ? 1 : 0}
          onSelectionChanged={() => this.props.onToggleConnectorConfig(identifier)}
        />
      </View>
    );
  };

  override render() {
    const { props } = this;
    this.componentWillRender();
    // With "handled", a tap on Apply reaches the button while the keyboard is open, instead of
    // being used up by closing it.
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title="Developer Options" onBack={props.onBack} />
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
          <KinetraLabel role="heading" look="subheading" style={styles.section}>
            Server Configuration
          </KinetraLabel>
          <KinetraRadioButton
            aria-label="Server Configuration"
            testId="Server Configuration Options"
            options={props.serverModes}
            selected={props.selectedServerModeIndex}
            onSelectionChanged={props.onServerModeChanged}
          />
          {props.showCustomServerText && this.renderCustomServer()}
          <KinetraLabel look="body">{`Server: ${props.currentServerUrl}`}</KinetraLabel>
          <KinetraLabel role="heading" look="subheading" style={styles.section}>
            Device Configuration
          </KinetraLabel>
          {props.connectorsConfig.map(this.renderConnector)}
        </ScrollView>
      </View>
    );
  }
}

/**
 * In the address row the input takes the width that the button leaves.
 */
const styles = StyleSheet.create({
  body: { padding: 20, gap: 16 },
  section: { marginTop: 8, lineHeight: 20 },
  address: { flexDirection: "row", alignItems: "center", gap: 12 },
  input: {
    flex: 1,
    height: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.colors.common.border,
  },
  connector: { gap: 12 },
});
