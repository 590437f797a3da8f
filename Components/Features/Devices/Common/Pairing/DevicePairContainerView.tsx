/*
 * Shows the current pairing step over the full page, with the Bluetooth notice below it when there
 * is one. After a change of step, the step's area ignores touches for a short while. The notice
 * lies outside that area, so its button keeps working.
 */
import { Presented } from "@ui/Binding/Presented";
import { Theme } from "@ui/Theme/Theme";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { BluetoothNotice } from "./BluetoothNotice";
import type { DevicePairContainerProps } from "./DevicePairContainerPresenter";

const DOUBLE_TAP_TIME = 400;

export function DevicePairContainerView({ currentPresenterAndView, bluetooth }: DevicePairContainerProps) {
  const { presenter, presentedViewClass } = currentPresenterAndView;
  // The presenter whose step may be touched. It starts as the first one, so the first step reacts
  // at once; after a change it differs from the current one until the timer catches up.
  const [touchable, setTouchable] = useState(presenter);

  // Ignores touches for a moment after each step: the second of two quick taps must not hit the next step.
  useEffect(() => {
    // The cleanup cancels the timer of an earlier step. If a second change comes 200 ms after the
    // first, touches work again at 600 ms and not at 400.
    const settling = setTimeout(() => setTouchable(presenter), DOUBLE_TAP_TIME);
    return () => clearTimeout(settling);
  }, [presenter]);

  return (
    <View style={Theme.styles.page}>
      <View style={[styles.step, touchable !== presenter && styles.untouchable]}>
        <Presented presenter={presenter} presentedComponent={presentedViewClass} />
      </View>
      {bluetooth && (
        <View style={styles.notice}>
          <BluetoothNotice {...bluetooth} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1 },
  untouchable: { pointerEvents: "none" },
  notice: { alignItems: "center", gap: 12, paddingHorizontal: 32, paddingVertical: 16 },
});
