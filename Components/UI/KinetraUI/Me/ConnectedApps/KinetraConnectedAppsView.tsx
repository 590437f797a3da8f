/*
 * Draws a settings page with two rows: a switch for the phone's own activity tracking and a row
 * that leads on to other apps. The view keeps no state: texts, switch position and callbacks come
 * in as props, and a tap goes straight to the owner's callback, so the switch moves for good once
 * the owner passes a new value.
 */
import { icon, type Platform } from "@framework";
import heart from "@phosphor-icons/core/assets/fill/heart-fill.svg?raw";
import desktop from "@phosphor-icons/core/assets/regular/desktop.svg?raw";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import { Theme } from "@ui/Theme/Theme";
import { HEALTH_STORES } from "../healthStores";
import { SettingsList } from "../SettingsList";

export type KinetraConnectedAppsProps = {
  title: string;
  platform: Platform;
  nativeTrackingTitle: string;
  nativeTrackingSubtitle: string;
  otherAppsTitle: string;
  otherAppsSubtitle: string;
  isNativeActivityTrackingOn: boolean;
  /**
   * Independent of the switch position: false greys out the row's action, while the toggle still
   * shows isNativeActivityTrackingOn.
   */
  isNativeActivityTrackingAvailable: boolean;
  onNativeActivityTrackingToggled(): void;
  onConnectedAppsLink(): void;
  onBack(): void;
};

/**
 * Built once when the module loads and looked up by platform in render, so a new Platform value
 * needs an entry here.
 */
const healthIcons = {
  ios: icon(heart, HEALTH_STORES.ios.color),
  android: icon(heart, HEALTH_STORES.android.color),
};
const ic_desktop = icon(desktop, Theme.colors.common.text);

export class KinetraConnectedAppsView extends PureComponent<KinetraConnectedAppsProps> {
  override render() {
    const { title, platform, onBack } = this.props;
    this.componentWillRender();
    return (
      <SettingsList title={title} onBack={onBack}>
        <KinetraListItem
          icon={healthIcons[platform]}
          title={this.props.nativeTrackingTitle}
          subtitle={this.props.nativeTrackingSubtitle}
          action="toggle"
          disabled={!this.props.isNativeActivityTrackingAvailable}
          isToggleOn={this.props.isNativeActivityTrackingOn}
          onToggled={this.props.onNativeActivityTrackingToggled}
        />
        <KinetraListItem
          icon={ic_desktop}
          title={this.props.otherAppsTitle}
          subtitle={this.props.otherAppsSubtitle}
          action="nextScreen"
          onItemClicked={this.props.onConnectedAppsLink}
        />
      </SettingsList>
    );
  }
}
