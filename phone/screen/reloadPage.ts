/**
 * Starts the app anew, if that helps after a part of its code could not be loaded: Firefox and Safari ask for such a
 * file only once, and remember that it did not come. Safari does not name it, so the app's first file stands for it.
 */
export async function reloadPage(error: unknown) {
  const first = document.querySelector<HTMLScriptElement>("script[src]")!.src;
  const [file] = /https?:\S+/.exec(String(error)) ?? [first];
  const answer = await fetch(file).catch(() => null);
  if (!answer || answer.status >= 500) return;
  location.reload();
  await new Promise(() => {}); // nothing should happen any more
}
