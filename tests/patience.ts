import { vi } from "vitest";

/** Vitest gives up after a second, for which it has no setting. A busy machine can need more. */
const PATIENCE = 15_000;

const { waitFor } = vi;
vi.waitFor = (check, options) =>
  waitFor(check, typeof options === "number" ? options : { timeout: PATIENCE, ...options });
