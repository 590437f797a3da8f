import { useEffect, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type * as Drawing from "./drawing";
import type { MapViewProps, MarkerProps, PolylineProps } from "./types";

export type * from "./types";

/** Loaded with the first map, because it is large. */
let drawing: typeof Drawing | undefined;

async function loadDrawing() {
  drawing ??= await import("./drawing");
}

/** A map. Its children are lines and markers. */
export function MapView(props: MapViewProps) {
  const [, setIsLoaded] = useState(!!drawing);
  useEffect(() => {
    loadDrawing().then(() => setIsLoaded(true), console.warn);
  }, []);
  if (drawing) return <drawing.MapView {...props} />;
  return (
    <View
      testID={props.testID}
      style={[props.style, styles.loading, { backgroundColor: props.loadingBackgroundColor }]}
    >
      <ActivityIndicator color="#ffffff" />
    </View>
  );
}

export const Polyline = (props: PolylineProps) => drawing && <drawing.Polyline {...props} />;

export const Marker = (props: MarkerProps) => drawing && <drawing.Marker {...props} />;

const styles = StyleSheet.create({ loading: { alignItems: "center", justifyContent: "center" } });
