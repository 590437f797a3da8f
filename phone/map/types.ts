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
  /** The path of a picture of what the map shows: of a file, or of no file when tiles are missing on it. */
  takeSnapshot(options: object): Promise<string>;
};

export type MapViewProps = {
  ref?: Ref<MapHandle>;
  region?: Region;
  initialRegion?: Region;
  mapType?: MapType;
  provider?: MapProvider;
  scrollEnabled?: boolean;
  zoomEnabled?: boolean;
  loadingBackgroundColor?: string;
  /** The map begins to move, whoever moves it. */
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
  /** Where in the marker the coordinate lies, from 0 to 1; else in its middle. */
  anchor?: { x: number; y: number };
  opacity?: number;
  image?: ImageSourcePropType;
  onPress?: OnMapPress;
  children?: ReactNode;
};
