import { appendFileSync, closeSync, existsSync, openSync, readSync } from "node:fs";
import { StringDecoder } from "node:string_decoder";

const PIECE = 1024 * 1024;

/** A change as it was requested. */
export type Entry = { time: number; account?: string; kind: string; detail: unknown };

/** A file with one change on each line. If it cannot be used, changes last until the server ends. */
export class Journal {
  private isWritten = true;

  constructor(private readonly file: string) {
    this.append("");
  }

  /** Skips a line that holds no change, or half of one because of a crash. */
  *read(): Generator<Entry> {
    if (!existsSync(this.file)) return;
    try {
      for (const line of linesOf(this.file)) yield* parse(line);
    } catch (error) {
      console.warn(`Earlier changes cannot be read: ${(error as Error).message}`);
    }
  }

  /** Starts with a line break, in case the last line is incomplete. */
  write(entry: Entry) {
    this.append(`\n${JSON.stringify(entry)}`);
  }

  private append(text: string) {
    try {
      appendFileSync(this.file, text, { mode: 0o600 });
      this.isWritten = true;
    } catch (error) {
      if (this.isWritten) console.warn(`Changes are lost when the server ends: ${(error as Error).message}`);
      this.isWritten = false;
    }
  }
}

/** Reads piece by piece, because the file may be longer than a text can be. */
function* linesOf(path: string) {
  const file = openSync(path, "r");
  try {
    const decoder = new StringDecoder("utf8");
    const piece = Buffer.alloc(PIECE);
    let line = "";
    for (let length = readSync(file, piece); length > 0; length = readSync(file, piece)) {
      const [end, ...others] = decoder.write(piece.subarray(0, length)).split("\n");
      line += end;
      for (const next of others) {
        yield line;
        line = next;
      }
    }
    yield line;
  } finally {
    closeSync(file);
  }
}

function parse(line: string): Entry[] {
  try {
    const entry: Entry | null = JSON.parse(line);
    return entry ? [entry] : [];
  } catch {
    return [];
  }
}
