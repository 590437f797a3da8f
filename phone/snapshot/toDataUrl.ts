/** An SVG that is drawn as an image cannot load anything, so its images and fonts are embedded. */
export async function toDataUrl(from: string | Blob) {
  if (typeof from === "string" && from.startsWith("data:")) return from;
  const blob = typeof from === "string" ? await (await fetch(from)).blob() : from;
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
}
