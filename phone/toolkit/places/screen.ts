/** The element of the phone's screen. In tests of a single view it is the whole page. */
export const getScreen = () => document.getElementById("screen") ?? document.body;

/** The upper left corner of the app in the window. On Android it lies below the status bar. */
export function getPageCorner() {
  const page = document.getElementById("root")?.getBoundingClientRect();
  return { x: page?.left ?? 0, y: page?.top ?? 0 };
}

const heightOf = (id: string) => document.getElementById(id)?.offsetHeight ?? 0;

let bars: { status: number; home: number } | undefined;

/** They change only with the window. Measuring them anew would lay out the page each time. */
function measuredBars() {
  bars ??= { status: heightOf("status-bar"), home: heightOf("home-bar") };
  return bars;
}

globalThis.window?.addEventListener("resize", () => {
  bars = undefined;
});

export const getStatusBarHeight = () => measuredBars().status;
export const getHomeBarHeight = () => measuredBars().home;
