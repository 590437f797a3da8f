import { Theme } from "@ui/Theme/Theme";
import type { ImageStyle, ViewStyle } from "react-native";
import { OVERLAY_SIDE, type OverlaySide } from "../Composer/choices";

/** All sizes are for a picture of this width, and are scaled to the actual one. */
const DRAWN_FOR = 320;
const HEADER = 56;
const MARGIN = 16;

/** Limited by the screen's height, so that the whole picture is visible. */
export const getCanvasWidth = () =>
  Math.min(Theme.screenWidth(), Math.max(DRAWN_FOR / 2, Theme.screenHeight() - HEADER));

export const getScale = () => getCanvasWidth() / DRAWN_FOR;

type Panel = { frame: ViewStyle; isLying: boolean; logo: ImageStyle };
type Layout = { panel?: Panel; text: ViewStyle; textStartsAtBottom?: boolean };

/** Where panel and text lie when the panel is on this side. */
export function getCanvasLayout(side: OverlaySide): Layout {
  const scale = getScale();
  const margin = MARGIN * scale;
  /** A little more than the panel's height or width. */
  const clear = margin + 112 * scale;
  const upright = { top: 0, bottom: 0, width: 112 * scale };
  const lying = { left: 0, right: 0, height: 104 * scale };
  const centred = { bottom: margin, left: margin };
  const around = { top: margin, left: margin, bottom: margin, right: margin };
  const layouts: Record<OverlaySide, Layout> = {
    [OVERLAY_SIDE.NONE]: { text: { ...around, left: clear } },
    [OVERLAY_SIDE.LEFT]: {
      panel: { frame: { ...upright, left: 0 }, isLying: false, logo: centred },
      text: { ...around, left: clear },
    },
    [OVERLAY_SIDE.RIGHT]: {
      panel: { frame: { ...upright, right: 0 }, isLying: false, logo: centred },
      text: { ...around, right: clear },
    },
    [OVERLAY_SIDE.TOP]: {
      panel: { frame: { ...lying, top: 0 }, isLying: true, logo: { top: margin, right: margin } },
      text: { ...around, top: clear },
      textStartsAtBottom: true,
    },
    [OVERLAY_SIDE.BOTTOM]: {
      panel: { frame: { ...lying, bottom: 0 }, isLying: true, logo: { bottom: margin, right: margin } },
      text: { ...around, bottom: clear },
    },
  };
  return layouts[side];
}
