import { afterEach, expect, test } from "vitest";

const pages: HTMLIFrameElement[] = [];

/** Opens a new page, whose variables start from the beginning. */
function openPage() {
  const frame = document.body.appendChild(document.createElement("iframe"));
  pages.push(frame);
  const load: (address: string) => Promise<unknown> = frame.contentWindow!.window.eval(
    "(address) => import(address)",
  );
  return {
    load: <Module,>(path: string) => load(new URL(path, `${location.origin}/phone/`).href) as Promise<Module>,
    close: () => frame.remove(),
  };
}

afterEach(() => {
  for (const page of pages.splice(0)) page.remove();
});

test("a secret outlives the page and never lies there in the clear", async () => {
  const open = () =>
    openPage().load<typeof import("./modules/KinetraSecureStorage")>("./modules/KinetraSecureStorage.ts");
  await (await open()).KinetraSecureStorage.setStringForKey("token", "very secret");
  const { KinetraSecureStorage: storage } = await open();
  expect(await storage.getStringForKey("token")).toBe("very secret");

  const database = await new Promise<IDBDatabase>((resolve) => {
    const opening = indexedDB.open("secrets");
    opening.onsuccess = () => resolve(opening.result);
  });
  const read = (store: string, key: string) =>
    new Promise<unknown>((resolve) => {
      const request = database.transaction(store).objectStore(store).get(key);
      request.onsuccess = () => resolve(request.result);
    });
  const { data } = (await read("values", "token")) as { data: ArrayBuffer };
  expect(new TextDecoder().decode(data)).not.toContain("secret");
  const key = (await read("key", "key")) as CryptoKey;
  await expect(crypto.subtle.exportKey("raw", key)).rejects.toThrow();

  await storage.removeStringForKey("token");
  expect(await storage.getStringForKey("token")).toBeNull();
});

test("a window that has lost the app to another one changes nothing of what is kept", async () => {
  const { load } = openPage();
  const { KinetraSecureStorage: secrets } = await load<typeof import("./modules/KinetraSecureStorage")>(
    "./modules/KinetraSecureStorage.ts",
  );
  const { storage } = await load<typeof import("./storage/browser")>("./storage/browser.ts");
  const { keptFacts } = await load<typeof import("./keptFacts")>("./keptFacts.ts");
  const { tellDatabaseEvent } = await load<typeof import("./database/events")>("./database/events.ts");
  const { files } = await load<typeof import("./files/browser")>("./files/browser.ts");
  await secrets.setStringForKey("token", "mine");
  tellDatabaseEvent({ event: "taken" });
  await expect(secrets.removeStringForKey("token")).rejects.toThrow("another window");
  await expect(storage.setItem("item", "old")).rejects.toThrow("another window");
  await expect(files.writeText("/documents/consoleLog.txt", "old")).rejects.toThrow("another window");
  expect(await secrets.getStringForKey("token")).toBe("mine");
  keptFacts.write("watches", "old");
  expect(keptFacts.read("watches", "kept")).toBe("kept");
});

test("a crash is known to the next run only", async () => {
  const start = async () => {
    const page = openPage();
    const reporter = await page.load<typeof import("./modules/NativeFabricModule")>(
      "./modules/NativeFabricModule.ts",
    );
    const { globalErrors } = await page.load<typeof import("./errors")>("./errors/index.ts");
    const { tellDatabaseEvent } = await page.load<typeof import("./database/events")>("./database/events.ts");
    const crashedBefore = await reporter.NativeFabricModule.detectCrashForLastExecution();
    return { globalErrors, tellDatabaseEvent, crashedBefore };
  };
  (await start()).globalErrors.report("a crash");
  expect((await start()).crashedBefore).toBe(true);

  const replaced = await start();
  expect(replaced.crashedBefore).toBe(false);
  replaced.tellDatabaseEvent({ event: "taken" });
  replaced.globalErrors.report("no database");
  expect((await start()).crashedBefore).toBe(false);
});

test("files and items outlive the page", async () => {
  const start = async () => {
    const page = openPage();
    const { files } = await page.load<typeof import("./files/browser")>("./files/browser.ts");
    const { storage } = await page.load<typeof import("./storage/browser")>("./storage/browser.ts");
    return { files, storage, close: page.close };
  };
  const before = await start();
  await before.files.writeText("/caches/a.txt", "kept");
  await before.storage.setItem("item", "kept");
  before.close();

  const { files, storage } = await start();
  expect(await storage.getItem("item")).toBe("kept");
  expect(await files.readText("file:///caches/a.txt")).toBe("kept");
  expect(await files.list(files.caches)).toContain("a.txt");
  await files.remove("/caches/a.txt");
  await files.remove("/caches/a.txt");
  expect(await files.exists("/caches/a.txt")).toBe(false);
  expect(await files.list("/nowhere")).toEqual([]);
  await expect(files.readText("/caches/a.txt")).rejects.toThrow("no file");
});
