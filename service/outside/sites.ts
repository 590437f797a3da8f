/*
 * Answers links that lead out of the app with a simple page that names the site and the requested
 * address. Each prefix in `SITES` becomes one wildcard route, and the rest of the path, once
 * decoded, becomes the title.
 */
import { html } from "../server/answers";
import { type Call, parseOrRefuse } from "../server/Call";
import type { Routes } from "../server/routes";

const STYLE = `
  body { margin: 0; font: 17px/1.5 system-ui, sans-serif; color: #1f2a30; background: #f4f6f7 }
  main { max-width: 34em; margin: 12vh auto; padding: 2em; background: #fff; border-radius: 12px }
  h1 { margin: 0 0 .4em; font-size: 1.5em } p { margin: 0 } small { color: #66757d; overflow-wrap: anywhere }
  @media (prefers-color-scheme: dark) { body { color: #e6ecef; background: #14191c } main { background: #20272b } }`;

/**
 * Numeric references work in text and in attributes: "<" becomes "&#60;". As "&" is replaced too,
 * an entity in the address is shown as typed.
 */
const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

const inWords = (path: string) => {
  // For example, "help/first_steps" becomes "help · first steps", and the next line makes it "Help
  // · first steps".
  const words = path.split("/").filter(Boolean).join(" · ").replace(/[-_]+/g, " ");
  // An empty path stays empty, since `words[0]` would be undefined. The title is then the site's
  // name.
  return words && words[0].toUpperCase() + words.slice(1);
};

function page(site: string, path: string, address: string) {
  // The path comes from the request, so it is escaped before it enters the markup.
  const title = escapeHtml(inWords(path) || site);
  return html(`<!doctype html>
<html lang="en">
<meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title} – ${site}</title>
<style>${STYLE}</style>
<main><h1>${title}</h1><p>${site} has this page here.</p><small>${escapeHtml(address)}</small></main>
</html>`);
}

const SITES = {
  "/sites/corporate/": "Halvex",
  "/sites/blog/": "The Halvex blog",
  "/sites/support/": "Halvex support",
  "/sites/products/": "Halvex products",
  "/sites/store/": "The app store",
  "/sites/crash-reports/": "The crash reporter",
  "/sites/web/": "Kinetra on the web",
  "/app/": "Kinetra on the web",
  "/trail/": "Kinetra on the web",
  "/share/": "Kinetra on the web",
};

/** A page for each link that leads out of the app, at the path that it has on the real site. */
export const siteRoutes: Routes = Object.fromEntries(
  Object.entries(SITES).map(([start, site]) => [
    `GET ${start}*`,
    ({ url }: Call) =>
      page(
        site,
        parseOrRefuse(url.pathname.slice(start.length), decodeURIComponent),
        url.pathname + url.search,
      ),
  ]),
);
