import XYZ from "ol/source/XYZ";

/** Pictures of the ground, laid over the plain map. Those that did not come are remembered. */
export function createTiles(address: string) {
  const tilePixelRatio = address.includes("@2x") ? 2 : 1;
  const tiles = new XYZ({ url: address, tilePixelRatio, maxZoom: 19, crossOrigin: "anonymous" });
  let areMissing = false;
  tiles.on("tileloaderror", () => {
    areMissing = true;
  });

  return {
    source: tiles,
    /** Whether some did not come; they are asked for again. */
    retryMissing() {
      if (!areMissing) return false;
      areMissing = false;
      tiles.refresh();
      return true;
    },
  };
}
