/*
 * Keeps a stack of looks for the status bar, merges them and writes the result to the page's root
 * element. Mounted bars push and remove their own look, while the static setters change the lowest
 * one; both then repaint.
 */
import { useEffect } from "react";
import type { StatusBarProps } from "react-native";
import { getPlatform } from "../../platform";
import { getStatusBarHeight } from "../places/screen";

type Look = Pick<StatusBarProps, "barStyle" | "hidden" | "backgroundColor">;

const base: Look = { barStyle: "light-content", hidden: false, backgroundColor: "#000" };
const looks: Look[] = [base];

/** The page's styles draw the bar from these attributes. */
function paint() {
  // Later looks win property by property: a bar that gives only `hidden` keeps the style and
  // colour from below.
  const { barStyle, hidden, backgroundColor } = Object.assign({}, ...looks) as Look;
  const root = document.documentElement;
  root.dataset.statusBar = hidden ? "hidden" : barStyle === "dark-content" ? "dark" : "light";
  root.style.setProperty(
    "--status-bar-color",
    getPlatform() === "ios" ? "transparent" : String(backgroundColor),
  );
}

function change(look: Look) {
  // Changes the lowest look in place, so a mounted bar that gives the same property still covers
  // it.
  Object.assign(base, look);
  paint();
}

/** The bar that was mounted last is used. When it is removed, the one before returns. */
export function StatusBar({ barStyle, hidden, backgroundColor }: StatusBarProps) {
  useEffect(() => {
    // Undefined values must go, because `Object.assign` would copy them over the looks below.
    const given = Object.entries({ barStyle, hidden, backgroundColor }).filter(
      ([, value]) => value !== undefined,
    );
    const look: Look = Object.fromEntries(given);
    looks.push(look);
    paint();
    return () => {
      // Found by identity, since bars need not be removed in the order in which they came.
      looks.splice(looks.indexOf(look), 1);
      paint();
    };
  }, [barStyle, hidden, backgroundColor]);
  return null;
}

StatusBar.setBarStyle = (barStyle: StatusBarProps["barStyle"]) => change({ barStyle });
StatusBar.setHidden = (hidden: boolean) => change({ hidden });
StatusBar.setBackgroundColor = (backgroundColor: string) => change({ backgroundColor });

/** Exists on Android only. */
Object.defineProperty(StatusBar, "currentHeight", {
  get: () => (getPlatform() === "android" ? getStatusBarHeight() : undefined),
});
