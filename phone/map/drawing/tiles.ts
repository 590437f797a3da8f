import XYZ from "ol/source/XYZ";

/** Tiles that are drawn over the plain map. It remembers which are missing. */
export function createTiles(address: string) {
  const tilePixelRatio = address.includes("@2x") ? 2 : 1;
  const tiles = new XYZ({ url: address, tilePixelRatio, maxZoom: 19, crossOrigin: "anonymous" });
  let areMissing = false;
  tiles.on("tileloaderror", () => {
    areMissing = true;
  });

  return {
    source: tiles,
    /** Requests missing tiles again. Returns false if there are none. */
    retryMissing() {
      if (!areMissing) return false;
      areMissing = false;
      tiles.refresh();
      return true;
    },
  };
}
