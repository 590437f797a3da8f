import Overlay from "ol/Overlay";
import { useContext, useLayoutEffect, useState } from "react";
import { createPortal } from "react-dom";
import { Image, View } from "react-native";
import type { MarkerProps } from "../types";
import { MapContext } from "./MapContext";
import { isPlace, toPoint } from "./region";

const CENTRE = { x: 0.5, y: 0.5 };

export function Marker({ coordinate, anchor = CENTRE, opacity, image, onPress, children }: MarkerProps) {
  const { map, centre } = useContext(MapContext)!;
  const [marker] = useState(() => new Overlay({ element: document.createElement("div"), stopEvent: false }));

  useLayoutEffect(() => {
    map.addOverlay(marker);
    return () => void map.removeOverlay(marker);
  }, [map, marker]);
  useLayoutEffect(() => {
    marker.setPosition(isPlace(coordinate) ? toPoint(coordinate, centre) : undefined);
    marker.set("onPress", onPress && (() => onPress({ nativeEvent: { coordinate } })));
  });

  return createPortal(
    <View
      style={{
        opacity,
        transform: [{ translateX: `${-100 * anchor.x}%` }, { translateY: `${-100 * anchor.y}%` }],
      }}
    >
      {image ? <Image source={image} /> : children}
    </View>,
    marker.getElement()!,
  );
}
