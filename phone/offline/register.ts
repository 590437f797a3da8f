import { splashScreen } from "../screen/splash";

const LATER_MS = 1000;

const usedFiles = () => performance.getEntriesByType("resource").map(({ name }) => new URL(name).pathname);

async function register() {
  const { serviceWorker } = navigator;
  await serviceWorker.register("/service-worker.js");
  // Files that the page loaded before the service worker existed.
  (await serviceWorker.ready).active?.postMessage(usedFiles());
}

/** Stores the app in the browser once it is running, so that it can also be opened offline. */
export async function keepForOffline() {
  if (!import.meta.env.PROD || !navigator.serviceWorker) return;
  await splashScreen.gone();
  setTimeout(() => register().catch(console.warn), LATER_MS);
}
