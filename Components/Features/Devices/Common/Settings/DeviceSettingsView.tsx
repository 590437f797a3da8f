/*
 * Lays out the settings page from the props alone: device pictures, status, extension card,
 * setting rows and the control for forgetting the device. Parts that arrive as a pair of presenter
 * and view are rendered through Embedded, while plain rows become list items. It keeps no state of
 * its own, and user actions go straight to the callbacks in the props.
 */
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraDeviceIconStatus } from "@ui/Controls/Images/KinetraDeviceIconStatus";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { Theme } from "@ui/Theme/Theme";
import { ScrollView, StyleSheet, View } from "react-native";
import type { DeviceSettingsProps } from "./DeviceSettingsPresenter";

/**
 * Accepts null and undefined and renders nothing for them, so optional parts can be passed on
 * without a check at each place.
 */
const Embedded = ({ part }: { part?: PresenterAndView | null }) =>
  part ? <Presented presenter={part.presenter} presentedComponent={part.presentedViewClass} /> : null;

/**
 * The rows are keyed by their title, so titles must differ within the list. The Android row stands
 * outside that list and appears only when its props are there. While the device is being unpaired,
 * a spinner takes the place of the forget label, which leaves nothing to press a second time.
 */
export class DeviceSettingsView extends PureComponent<DeviceSettingsProps> {
  override render() {
    const { props } = this;
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title={props.heading} onBack={props.onBack} />
        <ScrollView contentContainerStyle={styles.body}>
          <KinetraDeviceIconStatus
            deviceImages={props.deviceImages}
            firmwareUpdateAvailable={props.firmwareUpdateAvailable}
            firmwareUpdateIconMode="center"
            style={styles.device}
          />
          <Embedded part={props.deviceStatus} />
          <Embedded part={props.deviceExtensionCard} />
          <View style={styles.separator} />
          {props.settings.map((item) => (
            <KinetraListItem key={item.title} {...item} />
          ))}
          <Embedded part={props.deviceSpecificSettings} />
          {props.androidSetting && <KinetraListItem {...props.androidSetting} />}
          <View style={styles.forget}>
            {props.isUnpairing ? (
              <KinetraPulsatingSpinner size="mediumSmall" />
            ) : (
              <KinetraLabel testID="Forget device" onPress={props.onForget} style={styles.forgetText}>
                {props.forgetLabel}
              </KinetraLabel>
            )}
          </View>
        </ScrollView>
      </View>
    );
  }
}

/**
 * The forget area centres whichever of label and spinner is shown, and its minimum height of 72
 * limits how far it can shrink when they swap. The separator is an empty view, visible only
 * through its height of 1 and its background.
 */
const styles = StyleSheet.create({
  body: { paddingBottom: 32 },
  device: { paddingVertical: 16 },
  separator: { height: 1, marginTop: 16, marginHorizontal: 16, backgroundColor: Theme.colors.common.gray },
  forget: {
    minHeight: 72,
    alignItems: "center",
    justifyContent: "center",
    borderBottomWidth: 1,
    borderColor: Theme.colors.common.gray,
  },
  forgetText: { fontSize: 14, color: Theme.colors.error },
});
