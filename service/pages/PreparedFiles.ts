/*
 * Holds compressed copies of the build's text files in memory, made one after another once the
 * object is created.
 */
import { readdir, readFile, stat } from "node:fs/promises";
import { extname, join } from "node:path";
import { compress, type Encoding } from "../server/answers";

const COMPRESSIBLE = [".css", ".js", ".json", ".map", ".svg", ".txt", ".wasm"];
const EFFORT: Record<Encoding, number> = { gzip: 6, br: 9 };

type Prepared = { modified: number } & Partial<Record<Encoding, Buffer>>;

/** Compresses the files of the build in the background. Until that is done, they are sent uncompressed. */
export class PreparedFiles {
  private readonly files = new Map<string, Prepared>();

  constructor(folder: string) {
    // If the folder is missing or a file fails, preparing stops quietly and `find` returns
    // undefined for the rest.
    this.prepare(folder).catch(() => {});
  }

  find(file: string, modified: number, encoding: Encoding): Buffer | undefined {
    const prepared = this.files.get(file);
    // A file changed since it was prepared has another time, so its old copy is not used.
    return prepared?.modified === modified ? prepared[encoding] : undefined;
  }

  private async prepare(folder: string) {
    const names = await readdir(folder, { recursive: true });
    for (const name of names.filter((name) => COMPRESSIBLE.includes(extname(name)))) {
      const file = join(folder, name);
      const { mtimeMs: modified } = await stat(file);
      const content = await readFile(file);
      const prepared: Prepared = { modified };
      // Stored before compressing, so the gzip copy can be used while the slower Brotli one is
      // made.
      this.files.set(file, prepared);
      for (const encoding of ["gzip", "br"] as const)
        prepared[encoding] = await compress(encoding, content, EFFORT[encoding]);
    }
  }
}
