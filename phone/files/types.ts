/** Paths are texts such as "/documents/consoleLog.txt"; "file://" before them changes nothing. */
export interface Files {
  documents: string;
  caches: string;
  /** The names in a folder; none when there is no such folder. */
  list(folder: string): Promise<string[]>;
  exists(path: string): Promise<boolean>;
  remove(path: string): Promise<void>;
  readText(path: string): Promise<string>;
  writeText(path: string, text: string): Promise<void>;
  readBytes(path: string): Promise<Uint8Array>;
  writeBytes(path: string, bytes: Uint8Array): Promise<void>;
  /** A text file shipped with the app, such as "source.map". */
  readAsset(name: string): Promise<string>;
}

/** What a place for files must offer; the rest follows from it. */
export interface Disk {
  list(folder: string): Promise<string[]>;
  read(path: string): Promise<Uint8Array | undefined>;
  write(path: string, bytes: Uint8Array): Promise<void>;
  remove(path: string): Promise<void>;
}
