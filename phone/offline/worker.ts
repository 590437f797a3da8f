/** The page and everything that was built with it, and their joint version. Both are filled in by the build. */
declare const __FILES__: string[];
declare const __VERSION__: string;

const worker = globalThis as unknown as ServiceWorkerGlobalScope;

const PAGE = "/";
const CACHE = "app ";
const cacheName = CACHE + __VERSION__;

/** What an earlier version stored is not fetched again: the name of a built file changes with its content. */
async function store(cache: Cache, file: string) {
  const stored = file === PAGE ? undefined : await caches.match(file);
  const response = stored ?? (await fetch(file, { cache: file === PAGE ? "no-cache" : "default" }));
  if (!response.ok) throw new Error(`${file}: ${response.status}`);
  await cache.put(file, response);
}

async function install() {
  const cache = await caches.open(cacheName);
  await Promise.all([PAGE, ...__FILES__].map((file) => store(cache, file)));
  await worker.skipWaiting();
}

/** A window that is still open on the version before may yet need its files. */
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
  // Firefox gives a failed preload as an answer.
  return answer.type === "error" ? ((await caches.match(PAGE, { cacheName })) ?? answer) : answer;
}

const answerFile = async (request: Request) => (await caches.match(request.url)) ?? fetch(request);

worker.addEventListener("install", (event) => event.waitUntil(install()));
worker.addEventListener("activate", (event) => event.waitUntil(activate()));
worker.addEventListener("fetch", (event) => {
  const { origin, pathname } = new URL(event.request.url);
  if (event.request.method !== "GET" || origin !== worker.location.origin) return;
  if (pathname === PAGE) event.respondWith(answerPage(event));
  else if (pathname.startsWith("/assets/")) event.respondWith(answerFile(event.request));
});

export {};
