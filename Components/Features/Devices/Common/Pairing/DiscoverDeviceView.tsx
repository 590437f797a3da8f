/*
 * Draws the search for nearby devices as a grid that fills while the search runs, and a failure
 * page when it ends with nothing found. The props alone decide between the two: render looks at
 * isDiscovering and at the length of devices. In the grid the found devices come first, and the
 * tiles that show the search going on follow until it ends. A tap hands back the device together
 * with its colour index, so the next step can go on with the colour of the tile.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraFadeInView } from "@ui/Controls/Containers/KinetraFadeInView";
import { KinetraDeviceIconStatus } from "@ui/Controls/Images/KinetraDeviceIconStatus";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import { DeviceTile, QuietTile, TileGrid } from "./DeviceTile";
import type { DiscoverDeviceProps } from "./DiscoverDevicePresenter";
import { PairingPage } from "./PairingPage";
import { Ring } from "./Ring";

export class DiscoverDeviceView extends PureComponent<DiscoverDeviceProps> {
  /** A device keeps the colour of its tile. Starting at random, not every user's first device is of the same colour. */
  private readonly firstColor = Math.floor(Math.random() * Theme.getDeviceColors().length);

  private renderDevices() {
    const { devices, deviceIcons, onSelectedDevice } = this.props;
    const colors = Theme.getDeviceColors();
    return devices.map((device, index) => {
      // The modulo wraps round the palette: with 6 colours and firstColor 4, the devices at index
      // 0, 1 and 2 get the colours 4, 5 and 0. The colour hangs on the position in the list, so a
      // device keeps it as long as newly found ones are added behind it. The same number picks
      // from deviceIcons, which therefore has to follow the order of the palette.
      const color = (this.firstColor + index) % colors.length;
      return (
        <DeviceTile
          key={device.id}
          color={colors[color]}
          picture={deviceIcons[color]}
          label={device.name}
          testID={`Discovered device #${index}`}
          onPress={() => onSelectedDevice(device, color)}
        />
      );
    });
  }

  /**
   * The second tile is drawn even without placeHolderDeviceIcon; it is then just empty.
   */
  private renderSearch() {
    const { texts, placeHolderDeviceIcon } = this.props;
    return (
      <>
        <QuietTile>
          <KinetraPulsatingSpinner size="mediumLarge" />
          <KinetraLabel look="note">{texts.finding}</KinetraLabel>
        </QuietTile>
        <KinetraFadeInView>
          <QuietTile>{placeHolderDeviceIcon && <Image source={placeHolderDeviceIcon} />}</QuietTile>
        </KinetraFadeInView>
      </>
    );
  }

  /**
   * Trying again means going back: the footer button and the header share onBack, and no new
   * search is started from here. The settings button depends on settingsLabel, so leaving out the
   * label is the way to hide it.
   */
  private renderFailure() {
    const { texts, settingsLabel, openSettingsScreen, onBack, onHelp } = this.props;
    return (
      <PairingPage
        title={texts.failed}
        subtitle={texts.failedSubtitle}
        onBack={onBack}
        onHelp={onHelp}
        footer={
          <KinetraButton onPress={onBack} style={Theme.styles.buttonTextPrimary}>
            {texts.tryAgain}
          </KinetraButton>
        }
      >
        <Image source={pictures.graphic_error_B01b} resizeMode="contain" style={styles.failure} />
        <KinetraLabel style={styles.advice}>{texts.failedTip}</KinetraLabel>
        {settingsLabel && (
          <KinetraButton
            onPress={openSettingsScreen}
            style={[Theme.styles.buttonTextPrimary, styles.settings]}
          >
            {settingsLabel}
          </KinetraButton>
        )}
      </PairingPage>
    );
  }

  override render() {
    const { texts, devices, isDiscovering, deviceImagesSearching, onBack, onHelp } = this.props;
    this.componentWillRender();
    // Both conditions are needed. An empty list is normal while the search runs, and a search that
    // ended with even one device still has to offer that device.
    if (!isDiscovering && devices.length === 0) return this.renderFailure();
    return (
      <PairingPage
        title={isDiscovering ? texts.searching : texts.found}
        subtitle={isDiscovering ? texts.searchingTip : undefined}
        onBack={onBack}
        onHelp={onHelp}
      >
        <Ring state={isDiscovering ? "turning" : "still"}>
          <KinetraDeviceIconStatus deviceImages={deviceImagesSearching} />
        </Ring>
        <View style={styles.room} />
        <TileGrid>
          {this.renderDevices()}
          {isDiscovering && this.renderSearch()}
        </TileGrid>
      </PairingPage>
    );
  }
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  failure: { alignSelf: "center", width: 240, height: 180, marginVertical: 24 },
  advice: {
    paddingHorizontal: 32,
    fontSize: 13,
    lineHeight: 20,
    color: Theme.colors.common.text,
    textAlign: "center",
  },
  settings: { alignSelf: "center", marginTop: 24 },
});
