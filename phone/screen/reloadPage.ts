/** Starts the app anew, unless it could not be loaded now. */
export async function reloadPage() {
  const isReachable = await fetch(location.href).then(
    ({ ok }) => ok,
    () => false,
  );
  if (!isReachable) return;
  location.reload();
  await new Promise(() => {}); // nothing should happen any more
}
