import { createFiles } from "./files";
import { createMemoryDisk } from "./memoryDisk";
import type { Files } from "./types";

/** Files shipped with the app are looked for in the folder "/assets", where tests put theirs. */
export const files: Files = createFiles(createMemoryDisk(), (name) => files.readText(`/assets/${name}`));
