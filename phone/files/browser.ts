/*
 * Joins the file functions to the browser's disk and fetches shipped files relative to the page.
 */
import { browserDisk } from "./browserDisk";
import { createFiles } from "./files";

export const files = createFiles(browserDisk, async (name) => {
  const response = await fetch(new URL(name, document.baseURI));
  // A server may answer an unknown path with an HTML page and status 200.
  const isPage = response.headers.get("content-type")?.includes("text/html");
  if (!response.ok || isPage) throw new Error(`The app has no file ${name}.`);
  return response.text();
});
