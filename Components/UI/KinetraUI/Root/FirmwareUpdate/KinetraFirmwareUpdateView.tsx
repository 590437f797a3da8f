import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraDeviceIconStatus } from "@ui/Controls/Images/KinetraDeviceIconStatus";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { Theme } from "@ui/Theme/Theme";
import { useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import type { FirmwareUpdateProps } from "./KinetraFirmwareUpdatePresenter";
import { ProgressRing } from "./ProgressRing";

const GROWING_TIME = 1000;

export class KinetraFirmwareUpdateView extends PureComponent<FirmwareUpdateProps> {
  override render() {
    this.componentWillRender();
    return <View style={styles.square}>{this.renderStatus()}</View>;
  }

  private renderStatus() {
    const { firmwareUpdateStatus, updateProgress, deviceImages } = this.props;
    const color = this.props.deviceColor ?? Theme.colors.highlight;
    switch (firmwareUpdateStatus) {
      case "firmware-update-in-progress":
        return (
          <View
            role="progressbar"
            aria-valuemin={0}
            aria-valuemax={100}
            aria-valuenow={Math.round(updateProgress)}
          >
            <ProgressRing percent={updateProgress} color={color} />
            <KinetraDeviceIconStatus deviceImages={deviceImages} style={styles.device} />
          </View>
        );
      case "firmware-update-rebooting":
        return (
          <>
            <KinetraPulsatingSpinner size="large" style={styles.spinner} />
            <KinetraDeviceIconStatus deviceImages={deviceImages} style={styles.device} />
          </>
        );
      case "firmware-update-success":
        return (
          <>
            <GrowingDisc color={color} />
            <KinetraDeviceIconStatus deviceImages={deviceImages} style={styles.device} />
          </>
        );
      case "firmware-update-failed":
        return <KinetraDeviceIconStatus deviceImages={deviceImages} style={styles.device} />;
      default:
        return null;
    }
  }
}

function GrowingDisc({ color }: { color: string }) {
  const [growth] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const growing = Animated.timing(growth, { toValue: 1, duration: GROWING_TIME, useNativeDriver: false });
    growing.start();
    return () => growing.stop();
  }, [growth]);
  const scale = growth.interpolate({ inputRange: [0, 1], outputRange: [0.5, 1] });
  return (
    <Animated.View
      style={[styles.disc, { backgroundColor: color, opacity: growth, transform: [{ scale }] }]}
    />
  );
}

const styles = StyleSheet.create({
  square: { width: 200, height: 200 },
  device: { position: "absolute", top: 54, left: 52, width: 96, height: 96 },
  disc: { ...StyleSheet.absoluteFill, borderRadius: 100 },
  spinner: { position: "absolute", top: -12, left: -12 },
});
