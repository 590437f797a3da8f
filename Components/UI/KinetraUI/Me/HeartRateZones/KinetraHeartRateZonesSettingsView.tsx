/*
 * Shows the heart rate zones and lets the user change one start or the maximum at a time. Tapping
 * a table row puts it in the state as being edited, after which iOS shows a wheel inside the page
 * and other platforms open a list picker. Both ways end in the same confirming step, which closes
 * the editor and reports the value to the presenter, or in closing without a report.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { showListPicker } from "@ui/Controls/Lists/showListPicker";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import { InteractionManager, ScrollView, StyleSheet, View } from "react-native";
import { Wheel } from "#phone/pickers";
import { getPlatform } from "#phone/platform";
import { ZoneTable, type ZoneTableProps } from "./ZoneTable";
import { getChoices, percentageOf } from "./zones";

/**
 * The table's editing props are left out because this view supplies them from its own state.
 */
export type KinetraHeartRateZonesSettingsProps = Omit<ZoneTableProps, "editing" | "onEdit"> & {
  showSubHeaderText: boolean;
  onResetHeartRates(): void;
  /** A new start of a zone; without a zone, a new maximum. */
  onChosen(zone: number | null, value: number): void;
  onBack(): void;
};

/**
 * On iOS the value follows the wheel; elsewhere it stays at the start value while the picker is
 * open.
 */
type Editing = { zone: number | null; value: number };
type State = { editing?: Editing };

export class KinetraHeartRateZonesSettingsView extends PureComponent<
  KinetraHeartRateZonesSettingsProps,
  State
> {
  override state: State = {};
  private readonly page = createRef<ScrollView>();

  /**
   * Undefined means that nothing is edited. Null would not do, as it stands for the maximum in the
   * zone field.
   */
  private readonly close = () => this.setState({ editing: undefined });

  /**
   * Builds the choices for a zone with their labels. With a maximum of 185, a start of 123 is
   * labelled with its share as well, 66.4 cut down to 66; a maximum is labelled with the bare
   * number.
   */
  private items(zone: number | null) {
    const { zones } = this.props;
    if (!zones) return [];
    return getChoices(zones, zone).map((value) => ({
      value,
      label: zone === null ? String(value) : `${value}  (${percentageOf(value, zones.maxHeartRate)})`,
    }));
  }

  /**
   * Presets and zone starts share one index, lowest zone first.
   */
  private titleOf(zone: number | null) {
    const { strings, presets } = this.props;
    return zone === null ? strings.max_heartrate : presets[zone].name;
  }

  private readonly edit = (zone: number | null) => {
    const { strings, zones } = this.props;
    const items = this.items(zone);
    // A second tap must not open another editor. There may also be nothing to choose: between
    // neighbours starting at 100 and 102 the range would run from 102 to 100, which is empty.
    if (this.state.editing || !zones || items.length === 0) return;
    const value = zone === null ? zones.maxHeartRate : zones.heartRateZones[zone];
    const isIos = getPlatform() === "ios";
    // The wheel exists only after this state has been rendered, so scrolling down to it waits for
    // the callback. The state is set on the other platforms too, since it marks the row and
    // disables the table.
    this.setState({ editing: { zone, value } }, () => isIos && this.page.current?.scrollToEnd());
    if (isIos) return;
    const { done_button, cancel_button } = strings;
    // Opening waits until running interactions, such as a touch animation, have finished.
    void InteractionManager.runAfterInteractions(() =>
      showListPicker(
        this.titleOf(zone),
        done_button,
        cancel_button,
        items,
        value,
        (chosen) => this.confirm({ zone, value: chosen }),
        this.close,
      ),
    );
  };

  /**
   * Closing first frees the table again before the presenter hands down new zones.
   */
  private confirm({ zone, value }: Editing) {
    this.close();
    this.props.onChosen(zone, value);
  }

  /**
   * Turning the wheel changes only the state, so Cancel can drop the value without anything having
   * been stored. The wheel deals in positions, which are translated to and from heart rates
   * through the same list of items.
   */
  private renderWheel(editing: Editing) {
    const { strings } = this.props;
    const items = this.items(editing.zone);
    return (
      <View>
        <View style={styles.bar}>
          <KinetraButton testID="pickerCancel" highlight="opacity" onPress={this.close} style={styles.action}>
            {strings.cancel_button}
          </KinetraButton>
          <KinetraButton
            testID="pickerDone"
            highlight="opacity"
            onPress={() => this.confirm(editing)}
            style={styles.action}
          >
            {strings.done_button}
          </KinetraButton>
        </View>
        <Wheel
          accessibilityLabel={this.titleOf(editing.zone)}
          labels={items.map(({ label }) => label)}
          selected={items.findIndex(({ value }) => value === editing.value)}
          onSelect={(index) => this.setState({ editing: { ...editing, value: items[index].value } })}
        />
      </View>
    );
  }

  override render() {
    // What remains after taking out the page's own props goes to the table, the zones and presets
    // among it.
    const { strings, showSubHeaderText, onResetHeartRates, onBack, ...table } = this.props;
    const { editing } = this.state;
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title={strings.heart_rate_settings__title.toUpperCase()} onBack={onBack} />
        <ScrollView ref={this.page}>
          <KinetraLabel look="body" style={styles.hint}>
            {strings.heart_rate_settings__header}
          </KinetraLabel>
          {showSubHeaderText && (
            <KinetraLabel look="strong" style={styles.hint}>
              {strings.heart_rate_settings__sub_header}
            </KinetraLabel>
          )}
          <ZoneTable {...table} strings={strings} editing={editing?.zone} onEdit={this.edit} />
          {editing && getPlatform() === "ios" ? (
            this.renderWheel(editing)
          ) : (
            <>
              <KinetraLabel look="body" style={styles.hint}>
                {strings.heart_rate_settings__footer}
              </KinetraLabel>
              <KinetraButton
                testID="hrz_reset"
                onPress={onResetHeartRates}
                style={[Theme.styles.buttonTextPrimary, styles.reset]}
              >
                {strings.heart_rate_settings__reset}
              </KinetraButton>
            </>
          )}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  hint: { margin: 16, textAlign: "center" },
  reset: { alignSelf: "center", marginBottom: 32 },
  bar: {
    flexDirection: "row",
    justifyContent: "space-between",
    borderBottomWidth: 1,
    borderBottomColor: Theme.colors.common.gray,
  },
  action: { minHeight: 44, paddingHorizontal: 16, justifyContent: "center" },
});
