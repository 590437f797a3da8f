import { lazy, type Ref, Suspense } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";

export type CameraType = "back" | "front";
export type FlashMode = "off" | "on";

export type CameraHandle = {
  /** Takes a picture without a sound, keeps it in the phone's gallery too, and completes with its address. */
  capture(): Promise<{ path: string }>;
};

export type CameraProps = {
  ref?: Ref<CameraHandle>;
  type: CameraType;
  flash: FlashMode;
  style?: StyleProp<ViewStyle>;
};

const CameraView = lazy(async () => ({ default: (await import("./CameraView")).CameraView }));

/** Shows what the phone's camera sees, and fills its view with it. The app asks for the permission before. */
export const Camera = (props: CameraProps) => (
  <Suspense fallback={<View style={[{ backgroundColor: "#000" }, props.style]} />}>
    <CameraView {...props} />
  </Suspense>
);
