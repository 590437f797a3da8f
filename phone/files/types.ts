/** Paths look like "/documents/consoleLog.txt". "file://" in front is ignored. */
export interface Files {
  documents: string;
  caches: string;
  /** Names of the files in a folder. Empty if there is no such folder. */
  list(folder: string): Promise<string[]>;
  exists(path: string): Promise<boolean>;
  remove(path: string): Promise<void>;
  readText(path: string): Promise<string>;
  writeText(path: string, text: string): Promise<void>;
  readBytes(path: string): Promise<Uint8Array>;
  writeBytes(path: string, bytes: Uint8Array): Promise<void>;
  /** Reads a text file that is shipped with the app, such as "source.map". */
  readAsset(name: string): Promise<string>;
}

/** What a place for files has to provide. */
export interface Disk {
  list(folder: string): Promise<string[]>;
  read(path: string): Promise<Uint8Array | undefined>;
  write(path: string, bytes: Uint8Array): Promise<void>;
  remove(path: string): Promise<void>;
}
