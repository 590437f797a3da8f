/** The phone's screen on the page. Tests that show a view by itself have the whole window for it. */
export const getScreen = () => document.getElementById("screen") ?? document.body;

/** Where the app's own page begins in the window: below the status bar on Android. */
export function getPageCorner() {
  const page = document.getElementById("root")?.getBoundingClientRect();
  return { x: page?.left ?? 0, y: page?.top ?? 0 };
}

const heightOf = (id: string) => document.getElementById(id)?.offsetHeight ?? 0;

export const getStatusBarHeight = () => heightOf("status-bar");
export const getHomeBarHeight = () => heightOf("home-bar");
