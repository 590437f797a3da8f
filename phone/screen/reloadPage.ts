/**
 * Starts the app anew, if that helps after a part of its code could not be loaded: Firefox asks for such a file only
 * once, and remembers that it did not come. Other browsers name no file, or one that still does not come.
 */
export async function reloadPage(error: unknown) {
  const [file] = /https?:\S+/.exec(String(error)) ?? [];
  const answer = file && (await fetch(file).catch(() => null));
  if (!answer || answer.status >= 500) return;
  location.reload();
  await new Promise(() => {}); // nothing should happen any more
}
