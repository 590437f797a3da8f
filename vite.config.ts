import { fileURLToPath } from "node:url";
import react from "@vitejs/plugin-react";
import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import { symbolMap } from "./phone/files/symbolMap.ts";
import { offline } from "./phone/offline/plugin.ts";
import { findChromium } from "./scripts/browsers.mjs";
import { openingFiles } from "./scripts/openingFiles.ts";
import { openSourceNotices } from "./scripts/openSourceNotices.ts";

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));
const extensions = [".web.tsx", ".web.ts", ".web.js", ".tsx", ".ts", ".mjs", ".js", ".json"];
const toolkit = (file: string, packages = /^react-native$/) => ({
  alias: [{ find: packages, replacement: path(file) }],
  extensions,
  tsconfigPaths: true,
});

/** Files that are loaded only when used: other languages, and fonts that no screen needs. */
const FOR_FEW = /Localization\/strings\/(?!en\.)|montserrat|figtree.*italic/;

const notices = openSourceNotices();

export default defineConfig(({ mode }) => ({
  plugins: [
    react(),
    openingFiles({ start: path("./Components/index.ts"), app: path("./Components/main.ts") }),
    offline({ whenUsed: FOR_FEW }),
    symbolMap,
    notices,
  ],
  define: {
    __DEV__: JSON.stringify(mode !== "production"),
    global: "globalThis",
    "process.env.NODE_ENV": JSON.stringify(mode === "production" ? "production" : "development"),
  },
  resolve: toolkit("./phone/toolkit/index.tsx"),
  build: {
    outDir: "dist",
    target: "es2022",
    sourcemap: true,
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 2000,
    // The toolkit imports modules of the phone. So these import the toolkit only when they need it.
    rolldownOptions: {
      checks: { ineffectiveDynamicImport: false, bundlerTimings: false },
      output: { charset: "ascii" }, // a single other character doubles the size of a script in memory
    },
  },
  worker: { format: "es" as const, plugins: () => notices },
  optimizeDeps: {
    exclude: ["@sqlite.org/sqlite-wasm"],
    rolldownOptions: { resolve: { extensions } },
  },
  test: {
    silent: "passed-only" as const,
    testTimeout: 20_000, // for slow machines
    hookTimeout: 20_000,
    expect: { poll: { timeout: 15_000 } },
    clearMocks: true,
    setupFiles: [path("./tests/patience.ts")],
    env: { TZ: process.env.TZ ?? "UTC", KINETRA_TIME_ZONE: "Europe/Amsterdam" }, // sample users live one hour away
    projects: [
      {
        extends: true as const,
        resolve: toolkit("./phone/toolkit/headless.ts", /^react-native(-svg)?$/),
        test: {
          name: "unit",
          environment: "node",
          include: ["{Components,phone,service,scripts}/**/*.test.ts"],
        },
      },
      {
        extends: true as const,
        test: {
          name: "app",
          environment: "node",
          include: ["tests/app/**/*.test.ts"],
          testTimeout: 180_000,
          hookTimeout: 60_000,
        },
      },
      {
        extends: true as const,
        // A package that is first found during the tests reloads their pages, and they hang. Vitest names the tests
        // by their whole path, in which a parenthesis would be part of a pattern.
        optimizeDeps: { force: true, entries: ["{Components,phone}/**/*.test.tsx", "tests/*.ts"] },
        test: {
          name: "browser",
          include: ["{Components,phone}/**/*.test.tsx"],
          setupFiles: [path("./tests/emptyBrowser.ts")],
          browser: {
            enabled: true,
            headless: true,
            provider: playwright({ launchOptions: { executablePath: findChromium() } }),
            instances: [{ browser: "chromium" as const }],
            viewport: { width: 390, height: 844 },
            screenshotFailures: false,
          },
        },
      },
    ],
  },
}));
