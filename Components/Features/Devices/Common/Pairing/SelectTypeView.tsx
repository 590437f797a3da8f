/*
 * Draws the device families as a grid of coloured tiles, with a footer that depends on Bluetooth.
 * A tap passes the type to the presenter, which decides whether the next step follows.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraWebLink } from "@ui/Controls/Labels/KinetraWebLink";
import { Theme } from "@ui/Theme/Theme";
import { BluetoothNotice } from "./BluetoothNotice";
import { DeviceTile, TileGrid } from "./DeviceTile";
import { PairingPage } from "./PairingPage";
import type { SelectTypeProps } from "./SelectTypePresenter";

export class SelectTypeView extends PureComponent<SelectTypeProps> {
  private renderFooter() {
    const { bluetooth, noDeviceLabel, onNoDevice } = this.props;
    // The notice replaces the link for users without a device, so the two are not seen together.
    if (bluetooth) return <BluetoothNotice {...bluetooth} />;
    return <KinetraWebLink onPress={onNoDevice}>{noDeviceLabel}</KinetraWebLink>;
  }

  override render() {
    const { types, onSelectedType, ...page } = this.props;
    // Colours repeat when there are more types than colours: with 4 colours, the type at index 4
    // gets the first one again.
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
