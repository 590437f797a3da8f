import type { ESTree } from "vite";

type Name = ESTree.ModuleExportName;

const textOf = (name: Name) => (name.type === "Literal" ? name.value : name.name);

/**
 * Turns a module of a build into a script that defines a function, which takes the imported modules and returns the
 * exports; and a module that calls it and has the same exports. All code moves down by one line, and keeps its
 * column.
 */
export function toScript(code: string, { body }: ESTree.Program) {
  const sources: string[] = [];
  const names: string[] = [];
  let script = "";
  let end = 0;

  function replace(node: ESTree.Node, text: string) {
    script += code.slice(end, node.start) + text.padEnd(node.end - node.start);
    end = node.end;
  }

  for (const node of body) {
    if (node.type === "ImportDeclaration") {
      const imported = node.specifiers.map((one) => {
        if (one.type !== "ImportSpecifier") throw new Error("Only single names can be imported");
        return `${textOf(one.imported)}:${one.local.name}`;
      });
      replace(node, `const{${imported}}=arguments[${sources.push(node.source.value) - 1}];`);
    }
    if (node.type === "ExportNamedDeclaration") {
      names.push(...node.specifiers.map(({ exported }) => textOf(exported)));
      replace(
        node,
        `return{${node.specifiers.map((one) => `${textOf(one.exported)}:${textOf(one.local)}`)}};`,
      );
    }
  }
  return {
    script: `function openApp(){"use strict";\n${script}}${code.slice(end)}`,
    module: `${sources.map((source, at) => `import * as module${at} from "${source}";`).join("\n")}
const { ${names.map((name, at) => `${name}: export${at}`).join(", ")} } = openApp(${sources.map((_, at) => `module${at}`)});
export { ${names.map((name, at) => `export${at} as ${name}`).join(", ")} };
`,
  };
}
