const LATER_MS = 1000;

const usedFiles = () => performance.getEntriesByType("resource").map(({ name }) => new URL(name).pathname);

async function register() {
  const { serviceWorker } = navigator;
  await serviceWorker.register("/service-worker.js");
  // Files that the page loaded before the service worker existed.
  (await serviceWorker.ready).active?.postMessage(usedFiles());
}

/** Stores the app in the browser once it is running, so that it can also be opened offline. */
export function keepForOffline() {
  if (!import.meta.env.PROD || !navigator.serviceWorker) return;
  const registerLater = () => setTimeout(() => register().catch(console.warn), LATER_MS);
  // In WebKit the page may have been loaded already when this runs.
  if (document.readyState === "complete") registerLater();
  else addEventListener("load", registerLater);
}
