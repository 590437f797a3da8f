import { lazy, type Ref, Suspense } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { isGranted } from "../permissions";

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

const CameraView = lazy(async () => ({ default: (await import("./CameraView")).CameraView }));

/** Shows what the phone's camera sees, or black without the permission: the app must have asked for it. */
export function Camera(props: CameraProps) {
  const nothing = <View style={[{ backgroundColor: "#000" }, props.style]} />;
  if (!isGranted("CAMERA")) return nothing;
  return (
    <Suspense fallback={nothing}>
      <CameraView {...props} />
    </Suspense>
  );
}
