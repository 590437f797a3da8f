import type { ScaledSize } from "react-native";
import { Dimensions } from "react-native-web";
import { createEmitter } from "../../emitter";

const changes = createEmitter();

function measure(): ScaledSize {
  const screen = document.getElementById("screen");
  return {
    width: screen?.clientWidth ?? window.innerWidth,
    height: screen?.clientHeight ?? window.innerHeight,
    scale: window.devicePixelRatio,
    fontScale: 1,
  };
}

let size = measure();

new ResizeObserver(() => {
  const { width, height } = size;
  size = measure();
  if (width !== size.width || height !== size.height) changes.emit("change", { window: size, screen: size });
}).observe(document.getElementById("screen") ?? document.documentElement);

// Changes the existing object, because react-native-web reads it directly.
Object.assign(Dimensions, { get: () => size, addEventListener: changes.addListener });

export { Dimensions };
