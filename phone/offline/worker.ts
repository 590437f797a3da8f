/** Set by the build: files that are always stored, files that are stored once used, and a version for both. */
declare const __FILES__: string[];
declare const __WHEN_USED__: string[];
declare const __VERSION__: string;

const worker = globalThis as unknown as ServiceWorkerGlobalScope;

const PAGE = "/";
const CACHE = "app ";
const cacheName = CACHE + __VERSION__;

/** Copies files from the cache of an earlier version: a file with the same name has the same content. */
async function store(cache: Cache, file: string) {
  const stored = file === PAGE ? undefined : await caches.match(file);
  const response = stored ?? (await fetch(file, { cache: file === PAGE ? "no-cache" : "default" }));
  if (!response.ok) throw new Error(`${file}: ${response.status}`);
  await cache.put(file, response);
}

/** The file's name without the hash of its content. */
const nameOf = (file: string) => file.replace(/-.{8}(?=\.\w+$)/, "");

/** Files that were used in earlier versions are stored for this one, too. */
async function findUsed() {
  const names = new Set<string>();
  for (const version of await caches.keys())
    for (const { url } of await (await caches.open(version)).keys()) names.add(nameOf(new URL(url).pathname));
  return __WHEN_USED__.filter((file) => names.has(nameOf(file)));
}

/** Only Chromium has this yet. */
type InstallEvent = ExtendableEvent & { addRoutes?(rule: object): Promise<void> };

/** The page need not wait until this worker runs. It still asks the worker when there is no network. */
const askNetworkFirst = (event: InstallEvent) =>
  event.addRoutes?.({
    condition: { urlPattern: { pathname: PAGE }, requestMode: "navigate" },
    source: "race-network-and-fetch-handler",
  });

async function install() {
  const cache = await caches.open(cacheName);
  const files = [PAGE, ...__FILES__, ...(await findUsed())];
  await Promise.all(files.map((file) => store(cache, file)));
  await worker.skipWaiting();
}

/** Keeps the files of the version before, because an open window may still need them. */
async function activate() {
  const versions = (await caches.keys()).filter((name) => name.startsWith(CACHE));
  await Promise.all(versions.slice(0, -2).map((version) => caches.delete(version)));
  await worker.registration.navigationPreload?.enable();
  await worker.clients.claim();
}

async function answerPage({ request, preloadResponse }: FetchEvent) {
  const answer: Response = await Promise.resolve(preloadResponse)
    .then((preloaded) => preloaded ?? fetch(request))
    .catch(Response.error);
  // In Firefox a failed preload gives an answer of type "error".
  return answer.type === "error" ? ((await caches.match(PAGE, { cacheName })) ?? answer) : answer;
}

async function keepUsed(files: string[]) {
  const cache = await caches.open(cacheName);
  for (const file of __WHEN_USED__)
    if (files.includes(file) && !(await cache.match(file))) await store(cache, file);
}

async function answerFile(event: FetchEvent, file: string) {
  event.waitUntil(keepUsed([file]).catch(() => {}));
  return (await caches.match(file)) ?? fetch(event.request);
}

worker.addEventListener("install", (event) =>
  event.waitUntil(Promise.all([askNetworkFirst(event), install()])),
);
worker.addEventListener("activate", (event) => event.waitUntil(activate()));
worker.addEventListener("message", (event) => event.waitUntil(keepUsed(event.data)));
worker.addEventListener("fetch", (event) => {
  const { origin, pathname } = new URL(event.request.url);
  if (event.request.method !== "GET" || origin !== worker.location.origin) return;
  if (pathname === PAGE) event.respondWith(answerPage(event));
  else if (pathname.startsWith("/assets/")) event.respondWith(answerFile(event, pathname));
});

export {};
