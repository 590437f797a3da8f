import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraWebLink } from "@ui/Controls/Labels/KinetraWebLink";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";
import { DeviceTile, TileGrid } from "./DeviceTile";
import { PairingPage } from "./PairingPage";
import type { SelectTypeProps } from "./SelectTypePresenter";

export class SelectTypeView extends PureComponent<SelectTypeProps> {
  private renderFooter() {
    const { bluetoothText, settingsLabel, openSettingsScreen, noDeviceLabel, onNoDevice } = this.props;
    if (bluetoothText === null) return <KinetraWebLink onPress={onNoDevice}>{noDeviceLabel}</KinetraWebLink>;
    return (
      <>
        <KinetraLabel role="alert" style={styles.error}>
          {bluetoothText}
        </KinetraLabel>
        {settingsLabel && (
          <KinetraButton onPress={openSettingsScreen} style={Theme.styles.buttonTextPrimary}>
            {settingsLabel}
          </KinetraButton>
        )}
      </>
    );
  }

  override render() {
    const { types, onSelectedType, ...page } = this.props;
    const colors = Theme.getDeviceColors();
    this.componentWillRender();
    return (
      <PairingPage {...page} footer={this.renderFooter()}>
        <TileGrid>
          {types.map(({ type, label, picture }, index) => (
            <DeviceTile
              key={type.id}
              color={colors[index % colors.length]}
              picture={picture}
              label={label}
              testID={`Device type ${type.description}`}
              onPress={() => onSelectedType(type)}
            />
          ))}
        </TileGrid>
      </PairingPage>
    );
  }
}

const styles = StyleSheet.create({
  error: { fontSize: 12, lineHeight: 18, color: Theme.colors.error, textAlign: "center" },
});
