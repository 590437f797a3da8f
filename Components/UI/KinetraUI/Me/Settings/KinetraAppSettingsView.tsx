/*
 * Draws the app settings as a list of switches and links, entirely from its props. Taps go out
 * through the callbacks, and a switch moves only when new props arrive. Two entries depend on
 * flags: better averages needs activities, and the public profile needs the social feature.
 */
import type { StringTable } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraListItem, type KinetraListItemProps } from "@ui/Controls/Lists/KinetraListItem";
import { SettingsList } from "../SettingsList";

/**
 * What a profile switch brings along is spread over its list item last. A field added here would
 * override the item's own prop of that name, such as `disabled` on the public entry.
 */
type Switch = Pick<KinetraListItemProps, "isToggleOn" | "decorationType" | "onToggled">;

export type KinetraAppSettingsProps = {
  strings: StringTable;
  /**
   * A plain boolean and not a `Switch`, so this entry carries no decoration for a change under
   * way.
   */
  isWifiOnlyNetworkPreferencesEnabled: boolean;
  onWifiOnlyNetworkPreferencesToggled(): void;
  anonymousUsageData: Switch;
  onAnonymousUsageDataInfoClicked(): void;
  /**
   * False removes the entry for better averages from the list instead of disabling it.
   */
  hasActivities: boolean;
  onBetterAverages(): void;
  statisticsAndRankings: Switch;
  isSocialEnabled: boolean;
  /**
   * While statistics and rankings are off, this can be turned off but not on: the entry is
   * disabled only if both are off. A profile that is still public thus never gets stuck that way.
   */
  public: Switch;
  onPressFeedback(): void;
  onBack(): void;
};

export class KinetraAppSettingsView extends PureComponent<KinetraAppSettingsProps> {
  private publicSubtitle() {
    const { strings, statisticsAndRankings, public: profile } = this.props;
    // Being public is checked first, so its text shows even with statistics and rankings off. When
    // not public, the text depends on whether the switch can be used: statistics on gives the
    // "off" text, statistics off the "disabled" one.
    if (profile.isToggleOn) return strings.app_settings_page__public_enabled_on;
    return statisticsAndRankings.isToggleOn
      ? strings.app_settings_page__public_enabled_off
      : strings.app_settings_page__public_disabled;
  }

  override render() {
    const { strings, isWifiOnlyNetworkPreferencesEnabled: isWifiOnly, statisticsAndRankings } = this.props;
    this.componentWillRender();
    return (
      <SettingsList title={strings.settings_label.toUpperCase()} onBack={this.props.onBack}>
        <KinetraListItem
          testID="Network preference WiFi only"
          title={strings.app_settings_page__wifi_only_title}
          subtitle={
            isWifiOnly
              ? strings.app_settings_page__wifi_only_enabled
              : strings.app_settings_page__wifi_only_disabled
          }
          action="toggle"
          isToggleOn={isWifiOnly}
          onToggled={this.props.onWifiOnlyNetworkPreferencesToggled}
        />
        <KinetraListItem
          testID="Help Us Improve"
          title={strings.app_settings_page__help_us_improve_title}
          subtitle={strings.app_settings_page__send_anonymous_usage_data}
          action="toggle"
          hasInfo
          onInfoClicked={this.props.onAnonymousUsageDataInfoClicked}
          {...this.props.anonymousUsageData}
        />
        {this.props.hasActivities && (
          <KinetraListItem
            testID="Better averages"
            title={strings.app_settings_page__better_averages_title}
            subtitle={strings.app_settings_page__better_averages_subtitle}
            action="nextScreen"
            onItemClicked={this.props.onBetterAverages}
          />
        )}
        <KinetraListItem
          testID="Statistics And Rankings"
          title={strings.app_settings_page__statistics_and_rankings_title}
          subtitle={strings.app_settings_page__statistics_and_rankings_subtitle}
          action="toggle"
          {...statisticsAndRankings}
        />
        {this.props.isSocialEnabled && (
          <KinetraListItem
            testID="Public"
            title={strings.app_settings_page__public_title}
            subtitle={this.publicSubtitle()}
            action="toggle"
            disabled={!statisticsAndRankings.isToggleOn && !this.props.public.isToggleOn}
            {...this.props.public}
          />
        )}
        <KinetraListItem
          testID="Feedback"
          title={strings.app_settings_page__feedback_title}
          subtitle={strings.app_settings_page__feedback_subtitle}
          action="nextScreen"
          onItemClicked={this.props.onPressFeedback}
        />
      </SettingsList>
    );
  }
}
