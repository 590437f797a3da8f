import { appendFileSync, existsSync, readFileSync } from "node:fs";

/** A change as it was requested. */
export type Entry = { time: number; account?: string; kind: string; detail: unknown };

/** A file with one change on each line. If it cannot be used, changes last until the server ends. */
export class Journal {
  private isWritten = true;

  constructor(private readonly file: string) {
    this.append("");
  }

  /** Skips a line that holds no change, or half of one because of a crash. */
  read(): Entry[] {
    if (!existsSync(this.file)) return [];
    try {
      return readFileSync(this.file, "utf8").split("\n").flatMap(parse);
    } catch (error) {
      console.warn(`Earlier changes cannot be read: ${(error as Error).message}`);
      return [];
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

function parse(line: string): Entry[] {
  try {
    const entry: Entry | null = JSON.parse(line);
    return entry ? [entry] : [];
  } catch {
    return [];
  }
}
