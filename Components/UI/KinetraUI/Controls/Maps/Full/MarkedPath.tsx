import { Theme } from "@ui/Theme/Theme";
import { Image } from "react-native";
import { Marker, Polyline } from "#phone/map";
import type { MapPin } from "../MapPin";

const SIZE = { width: 20, height: 28 };

/** The shots on a golf hole, from tee to pin. */
export const MarkedPath = ({ path }: { path: MapPin[] }) => (
  <>
    {path.map(({ coordinate, image }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: shots are known by their place
      <Marker key={index} coordinate={coordinate}>
        <Image source={image} resizeMode="contain" style={SIZE} />
      </Marker>
    ))}
    <Polyline
      coordinates={path.map(({ coordinate }) => coordinate)}
      strokeWidth={Theme.mapPathWidth}
      strokeColor="#52b208"
    />
  </>
);
