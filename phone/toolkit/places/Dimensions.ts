import type { ScaledSize } from "react-native";
import { Dimensions } from "react-native-web";
import { createEmitter } from "../../emitter";

const changes = createEmitter();

const ONE = 100;

/** As high as a line of text, which grows with the size of text that the user has chosen in the browser. */
const line = document.createElement("div");
line.style.cssText = `position: absolute; top: 0; visibility: hidden; font-size: ${ONE}px; line-height: 1; height: 1lh`;

function measure(): ScaledSize {
  const screen = document.getElementById("screen");
  return {
    width: screen?.clientWidth ?? window.innerWidth,
    height: screen?.clientHeight ?? window.innerHeight,
    scale: window.devicePixelRatio,
    fontScale: line.offsetHeight / ONE || 1,
  };
}

let size = measure();

const watch = new ResizeObserver(() => {
  const { width, height, fontScale } = size;
  size = measure();
  if (width !== size.width || height !== size.height || fontScale !== size.fontScale)
    changes.emit("change", { window: size, screen: size });
});
watch.observe(document.getElementById("screen") ?? document.documentElement);
watch.observe(line);
document.body.append(line);

// Changes the existing object, because react-native-web reads it directly.
Object.assign(Dimensions, { get: () => size, addEventListener: changes.addListener });

export { Dimensions };
