import { getPageCorner } from "./screen";

/** Touches count from the corner of the app's page, as measured views do, wherever the phone stands in the window. */
function countFromPage(type: { prototype: MouseEvent | Touch } | undefined) {
  if (!type) return;
  Object.defineProperties(type.prototype, {
    pageX: {
      configurable: true,
      get(this: MouseEvent | Touch) {
        return this.clientX - getPageCorner().x;
      },
    },
    pageY: {
      configurable: true,
      get(this: MouseEvent | Touch) {
        return this.clientY - getPageCorner().y;
      },
    },
  });
}

countFromPage(globalThis.MouseEvent);
countFromPage(globalThis.Touch);
