const LATER_MS = 1000;

const usedFiles = () => performance.getEntriesByType("resource").map(({ name }) => new URL(name).pathname);

async function register() {
  const { serviceWorker } = navigator;
  await serviceWorker.register("/service-worker.js");
  // What the page has asked for before the worker was there.
  (await serviceWorker.ready).active?.postMessage(usedFiles());
}

/** Once the app is up, the browser stores it, so that it opens without the server as well. */
export function keepForOffline() {
  if (!import.meta.env.PROD || !navigator.serviceWorker) return;
  const registerLater = () => setTimeout(() => register().catch(console.warn), LATER_MS);
  // WebKit may run the app only after the page has loaded.
  if (document.readyState === "complete") registerLater();
  else addEventListener("load", registerLater);
}
