/*
 * Draws a pin with an icon in its head, standing on a coordinate of the route.
 */
import { pictures } from "@ui/Pictures/pictures";
import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native";
import { type LatLng, Marker } from "#phone/map";
import { BOTTOM } from "./PinMarker";

/**
 * On Chinese maps `icon` is not used: one fixed picture replaces both the pin and the icon.
 */
type PositionMarkerProps = { coordinate: LatLng; icon: ImageSourcePropType; isChinese: boolean };

/** Marks where the value was measured that the user points at in the graph. */
export const PositionMarker = ({ coordinate, icon, isChinese }: PositionMarkerProps) =>
  isChinese ? (
    <Marker coordinate={coordinate} anchor={BOTTOM} image={pictures.map_marker_amap} />
  ) : (
    <Marker coordinate={coordinate} anchor={BOTTOM}>
      <View style={styles.pin}>
        <Image source={pictures.map_marker} style={StyleSheet.absoluteFill} />
        <Image source={icon} style={styles.icon} />
      </View>
    </Marker>
  );

/**
 * The icon is centred across the pin: 9 + 16 + 9 = 34. Below it 38 - 9 - 16 = 13 points remain for
 * the tip.
 */
const styles = StyleSheet.create({
  pin: { width: 34, height: 38, paddingTop: 9, paddingLeft: 9 },
  icon: { width: 16, height: 16 },
});
