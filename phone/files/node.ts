import { createFiles } from "./files";
import { createMemoryDisk } from "./memoryDisk";
import type { Files } from "./types";

/** Tests put the files that are shipped with the app into "/assets". */
export const files: Files = createFiles(createMemoryDisk(), (name) => files.readText(`/assets/${name}`));
