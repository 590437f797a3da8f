import { useEffect, useId, useMemo, useState } from "react";
import type { ImageProps, ImageURISource, StyleProp, ViewStyle } from "react-native";
import { StyleSheet, View, Image as WebImage } from "react-native-web";
import { files } from "#phone/files";

const FILE = "file://";

/** Makes an address with which the browser can show one of the phone's files. */
function useFileAddress(path: string) {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    let shown: string | undefined;
    let isGone = false;
    files.readBytes(path).then((bytes) => {
      if (isGone) return;
      shown = URL.createObjectURL(new Blob([bytes as Uint8Array<ArrayBuffer>]));
      setAddress(shown);
    }, console.warn);
    return () => {
      isGone = true;
      if (shown) URL.revokeObjectURL(shown);
    };
  }, [path]);
  return address;
}

function FileImage({ source, ...props }: ImageProps & { source: { uri: string } }) {
  const uri = useFileAddress(source.uri);
  return <WebImage {...props} source={uri ? { uri } : undefined} />;
}

const FITS: Record<string, string> = { stretch: "none", cover: "xMidYMid slice", contain: "xMidYMid meet" };

/** A picture that the app has drawn itself, with the text of its SVG. Nothing that was received may be one. */
type Drawn = { svg: string; width: number; height: number };

/**
 * Browsers open a document for each image that is an SVG. As a part of the page it costs a fifth, and the first cards
 * come 1 to 3 % sooner.
 */
function Drawing({ source, resizeMode = "cover", style, ...props }: ImageProps & { source: Drawn }) {
  const id = useId();
  const { svg, width, height } = source;
  const drawing = useMemo(() => {
    const fitting = svg.replace("<svg", `$& preserveAspectRatio="${FITS[resizeMode]}"`);
    return { __html: fitting.replace(/ id="|url\(#/g, `$&${id}`) };
  }, [svg, resizeMode, id]);
  return (
    <View
      role={(props["aria-label"] ?? props.accessibilityLabel) ? "img" : undefined}
      {...props}
      style={[styles.frame, { width, height }, style as StyleProp<ViewStyle>]}
    >
      {/* biome-ignore lint/security/noDangerouslySetInnerHtml: only the app's own drawings */}
      <div className="drawing" aria-hidden="true" dangerouslySetInnerHTML={drawing} />
    </View>
  );
}

const isFile = (source: ImageProps["source"]): source is { uri: string } =>
  !!(source as ImageURISource | undefined)?.uri?.startsWith(FILE);

const isDrawn = (source: ImageProps["source"]): source is Drawn & ImageURISource =>
  typeof (source as Partial<Drawn> | undefined)?.svg === "string";

/** Can also show the phone's own files. */
function ShownImage(props: ImageProps) {
  const { source } = props;
  if (isDrawn(source) && !props.onLoad) return <Drawing {...props} source={source} />;
  return isFile(source) ? <FileImage {...props} source={source} /> : <WebImage {...props} />;
}

export const Image = Object.assign(ShownImage, {
  getSize: WebImage.getSize,
  prefetch: WebImage.prefetch,
});

const styles = StyleSheet.create({ frame: { overflow: "hidden" } });
