/**
 * Turns the callback of toBlob into a promise, which rejects when the browser delivers null.
 */
export const toJpeg = (canvas: HTMLCanvasElement) =>
  new Promise<Blob>((resolve, reject) =>
    canvas.toBlob(
      (picture) => (picture ? resolve(picture) : reject(new Error("The picture is too large."))),
      "image/jpeg",
      0.9,
    ),
  );
