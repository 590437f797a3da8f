const LATER_MS = 1000;

/** Once the app is up, the browser stores it, so that it opens without the server as well. */
export function keepForOffline() {
  if (!import.meta.env.PROD || !navigator.serviceWorker) return;
  const register = () => navigator.serviceWorker.register("/service-worker.js").catch(console.warn);
  const registerLater = () => setTimeout(register, LATER_MS);
  // WebKit may run the app only after the page has loaded.
  if (document.readyState === "complete") registerLater();
  else addEventListener("load", registerLater);
}
