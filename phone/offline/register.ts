/** Once the app is up, the browser stores it, so that it opens without the server as well. */
export function keepForOffline() {
  if (!import.meta.env.PROD || !navigator.serviceWorker) return;
  const register = () => navigator.serviceWorker.register("/service-worker.js").catch(console.warn);
  addEventListener("load", () => setTimeout(register, 1000));
}
