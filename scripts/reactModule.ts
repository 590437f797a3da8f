import * as React from "react";
import type { Plugin } from "vite";

const ID = "\0react";

/**
 * React is written for `require`. Each file that imports it would have a copy of its list of exports, and would find
 * every function through it. So they import this module, which does that once.
 */
export const reactModule: Plugin = {
  name: "react-module",
  apply: "build",
  enforce: "pre",

  resolveId: (source, importer, { kind }) =>
    source === "react" && kind === "import-statement" && importer !== ID ? ID : null,

  load: (id) =>
    id === ID
      ? `import React from "react"; export default React; export const { ${Object.keys(React).filter((name) => name !== "default")} } = React;`
      : null,
};
