import {
  type EncodedSourceMap,
  originalPositionFor,
  sourceContentFor,
  TraceMap,
} from "@jridgewell/trace-mapping";

type ShippedPosition = { fileName?: string; lineNumber?: number; columnNumber?: number };
type SourcePosition = { source: string; line: number; column: number; name: string | null };

/** The map lists only names that the build has changed; any other is read from the source itself. */
function nameAt(map: TraceMap, source: string, line: number, column: number): string | null {
  const text = sourceContentFor(map, source)?.split("\n")[line - 1]?.slice(column) ?? "";
  return /^(?:new\s+)?([\w$]+)/.exec(text)?.[1] ?? null;
}

/** Finds the place in the source for a place in the built scripts. */
export class SymbolMap {
  private readonly sections: { map: EncodedSourceMap }[];

  constructor(text: string) {
    this.sections = JSON.parse(text).sections;
  }

  find({ fileName = "", lineNumber = 0, columnNumber = 0 }: ShippedPosition): SourcePosition | null {
    const script = fileName.slice(fileName.lastIndexOf("/") + 1);
    const section = this.sections.find(({ map }) => map.file === script);
    if (!section || lineNumber < 1 || columnNumber < 1) return null;
    const map = new TraceMap(section.map);
    const { source, line, column, name } = originalPositionFor(map, {
      line: lineNumber,
      column: columnNumber - 1,
    });
    return source === null ? null : { source, line, column, name: name ?? nameAt(map, source, line, column) };
  }
}
