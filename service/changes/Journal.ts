import { appendFileSync, existsSync, readFileSync } from "node:fs";

/** A change as it was requested. */
export type Entry = { time: number; account?: string; kind: string; detail: unknown };

/** A file with one change on each line. */
export class Journal {
  constructor(private readonly file: string) {}

  /** Skips a line that holds no change, or half of one because of a crash. */
  read(): Entry[] {
    if (!existsSync(this.file)) return [];
    return readFileSync(this.file, "utf8").split("\n").flatMap(parse);
  }

  /** Starts with a line break, in case the last line is incomplete. */
  write(entry: Entry) {
    appendFileSync(this.file, `\n${JSON.stringify(entry)}`, { mode: 0o600 });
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
