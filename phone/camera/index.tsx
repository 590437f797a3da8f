import type { Ref } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { isGranted } from "../permissions";
import { CameraView } from "./CameraView";

export type CameraType = "back" | "front";
export type FlashMode = "off" | "on";

export type CameraHandle = {
  /** Takes a picture silently, stores it in the phone's gallery as well, and completes with its address. */
  capture(): Promise<{ path: string }>;
};

export type CameraProps = {
  ref?: Ref<CameraHandle>;
  type: CameraType;
  flash: FlashMode;
  style?: StyleProp<ViewStyle>;
};

/** Shows what the phone's camera sees, or black without the permission: the app must have asked for it. */
export const Camera = (props: CameraProps) =>
  isGranted("CAMERA") ? (
    <CameraView {...props} />
  ) : (
    <View style={[{ backgroundColor: "#000" }, props.style]} />
  );
