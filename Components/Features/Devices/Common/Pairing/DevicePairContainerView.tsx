import { Presented } from "@ui/Binding/Presented";
import { StyleSheet, View } from "react-native";
import { BluetoothNotice } from "./BluetoothNotice";
import type { DevicePairContainerProps } from "./DevicePairContainerPresenter";

export const DevicePairContainerView = ({
  currentPresenterAndView: { presenter, presentedViewClass },
  bluetooth,
}: DevicePairContainerProps) => (
  <View style={styles.screen}>
    <View style={styles.step}>
      <Presented presenter={presenter} presentedComponent={presentedViewClass} />
    </View>
    {bluetooth && (
      <View style={styles.notice}>
        <BluetoothNotice {...bluetooth} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: "#ffffff" },
  step: { flex: 1 },
  notice: { alignItems: "center", gap: 12, paddingHorizontal: 32, paddingVertical: 16 },
});
