/*
 * Draws the two ends of a route, each either as a fixed picture for Chinese maps or as views
 * filled with the given colour.
 */
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { Image, View } from "react-native";
import { type LatLng, Marker, type OnMapPress } from "#phone/map";

type EndMarkerProps = {
  coordinate: LatLng;
  color: string;
  isChinese: boolean;
  opacity?: number;
  onPress?: OnMapPress;
};

/**
 * `color` has no effect on a Chinese map, as the picture brings its own. Position, opacity and
 * press handler reach the marker either way.
 */
export const StartMarker = ({ color, isChinese, ...marker }: EndMarkerProps) =>
  isChinese ? (
    <Marker {...marker} image={pictures.ic_start_amap} />
  ) : (
    <Marker {...marker}>
      <View style={Theme.styles.startMarkerBase}>
        <View style={[Theme.styles.startMarker, { backgroundColor: color }]} />
      </View>
    </Marker>
  );

/**
 * Differs from the start by the white finish icon on the coloured disc.
 */
export const EndMarker = ({ color, isChinese, ...marker }: EndMarkerProps) =>
  isChinese ? (
    <Marker {...marker} image={pictures.ic_finish_amap} />
  ) : (
    <Marker {...marker}>
      <View style={Theme.styles.iconMarkerBase}>
        <View style={[Theme.styles.iconMarker, { backgroundColor: color }]}>
          <Image source={pictures.ic_finish_white12} />
        </View>
      </View>
    </Marker>
  );
