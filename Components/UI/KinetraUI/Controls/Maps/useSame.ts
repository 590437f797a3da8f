import { isEqual } from "@framework";
import { useRef } from "react";

/** The former value as long as the new one says the same. */
export function useSame<T>(value: T): T {
  const held = useRef(value);
  if (!isEqual(held.current, value)) held.current = value;
  return held.current;
}
