import { getPageCorner } from "./screen";

/**
 * Makes touches report positions from the corner of the app, like measured views, and not from the corner of
 * the window.
 */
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
