/** The element of the phone's screen. In tests of a single view it is the whole page. */
export const getScreen = () => document.getElementById("screen") ?? document.body;

/** The upper left corner of the app in the window. On Android it lies below the status bar. */
export function getPageCorner() {
  const page = document.getElementById("root")?.getBoundingClientRect();
  return { x: page?.left ?? 0, y: page?.top ?? 0 };
}

const heightOf = (id: string) => document.getElementById(id)?.offsetHeight ?? 0;

export const getStatusBarHeight = () => heightOf("status-bar");
export const getHomeBarHeight = () => heightOf("home-bar");
