import type { ReactNode, Ref } from "react";
import type { ImageSourcePropType, StyleProp, ViewStyle } from "react-native";

export type LatLng = { latitude: number; longitude: number };
/** A centre and the spans around it, in degrees. */
export type Region = LatLng & { latitudeDelta: number; longitudeDelta: number };

export type MapType = "standard" | "terrain" | "satellite";
/** Maps in China come from a provider of their own. */
export type MapProvider = "standard" | "chinese";

export type OnMapPress = (event: { nativeEvent: { coordinate: LatLng } }) => void;

export type MapHandle = {
  animateToRegion(region: Region, duration?: number): void;
  /** Completes with the path of a picture. It begins with "file:" only if no tiles were missing. */
  takeSnapshot(options: object): Promise<string>;
};

export type MapViewProps = {
  ref?: Ref<MapHandle>;
  region?: Region;
  initialRegion?: Region;
  /** For screen readers. Used if the map can be moved, and so has a stop for the Tab key. */
  "aria-label"?: string;
  mapType?: MapType;
  provider?: MapProvider;
  scrollEnabled?: boolean;
  zoomEnabled?: boolean;
  loadingBackgroundColor?: string;
  /** What covers the map at its bottom, in points. The names of those who made it are shown above. */
  coveredHeight?: number;
  /** Called when the map begins to move, whether the user or the app moves it. */
  onRegionChangeStart?(): void;
  onRegionChangeComplete?(region: Region): void;
  onPress?: OnMapPress;
  onMapReady?(): void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};

export type PolylineProps = {
  coordinates: LatLng[];
  strokeWidth: number;
  strokeColor: string;
  onPress?: OnMapPress;
};

export type MarkerProps = {
  coordinate: LatLng;
  /** The point of the marker that is put on the coordinate, from 0 to 1 in both directions. Default: its middle. */
  anchor?: { x: number; y: number };
  opacity?: number;
  image?: ImageSourcePropType;
  onPress?: OnMapPress;
  children?: ReactNode;
};
