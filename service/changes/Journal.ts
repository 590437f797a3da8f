import { appendFileSync, existsSync, readFileSync } from "node:fs";

/** One change, as it was asked for. */
export type Entry = { time: number; account?: string; kind: string; detail: unknown };

/** A file with one entry a line. */
export class Journal {
  constructor(private readonly file: string) {}

  /** A line that was broken off by a crash is left out. */
  read(): Entry[] {
    if (!existsSync(this.file)) return [];
    return readFileSync(this.file, "utf8").split("\n").flatMap(parse);
  }

  /** Begins with the line break, so that a broken line before it spoils nothing. */
  write(entry: Entry) {
    appendFileSync(this.file, `\n${JSON.stringify(entry)}`, { mode: 0o600 });
  }
}

function parse(line: string): Entry[] {
  try {
    return [JSON.parse(line)];
  } catch {
    return [];
  }
}
