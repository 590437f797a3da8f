import { useEffect, useImperativeHandle, useRef, useState } from "react";
import { View } from "react-native";
import { gallery } from "../gallery/gallery";
import type { CameraProps } from "./index";
import type { Lens } from "./openLens";

export function CameraView({ ref, type, flash, style }: CameraProps) {
  const host = useRef<View>(null);
  const lens = useRef<Promise<Lens>>(null);
  const closed = useRef<Promise<void>>(Promise.resolve());
  const [losses, setLosses] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a camera that was lost is looked for again
  useEffect(() => {
    const element = host.current as unknown as HTMLElement;
    // Wait until the last camera has been closed: phones can use only one at a time.
    const opened = closed.current.then(async () => {
      const { openLens } = await import("./openLens");
      return openLens(element, type, () => setLosses((count) => count + 1));
    });
    lens.current = opened;
    return () => {
      closed.current = opened.then(
        ({ close }) => close(),
        () => {}, // the next camera may open all the same
      );
    };
  }, [type, losses]);

  useImperativeHandle(ref, () => ({
    async capture() {
      const photo = await (await lens.current)!.takePhoto(flash === "on");
      await gallery.save(photo).catch(console.warn); // a full disk must not cost the user the picture
      return { path: URL.createObjectURL(photo) };
    },
  }));

  return <View ref={host} style={[{ overflow: "hidden", backgroundColor: "#000" }, style]} />;
}
