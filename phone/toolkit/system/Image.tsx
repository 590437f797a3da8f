import { useEffect, useState } from "react";
import type { ImageProps, ImageURISource } from "react-native";
import { Image as WebImage } from "react-native-web";
import { files } from "#phone/files";

const FILE = "file://";

/** Makes an address with which the browser can show one of the phone's files. */
function useFileAddress(path: string) {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    let shown: string | undefined;
    // Reading can finish after the cleanup. Then no URL is made, because nothing would revoke it.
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
  // Until the bytes are read, or if reading fails, the image has no source.
  return <WebImage {...props} source={uri ? { uri } : undefined} />;
}

const isFile = (source: ImageProps["source"]): source is { uri: string } =>
  !!(source as ImageURISource | undefined)?.uri?.startsWith(FILE);

/** Can also show the phone's own files. */
export const Image = Object.assign(
  (props: ImageProps) =>
    isFile(props.source) ? <FileImage {...props} source={props.source} /> : <WebImage {...props} />,
  { getSize: WebImage.getSize, prefetch: WebImage.prefetch },
);
