import { isEqual } from "@framework";
import { useRef } from "react";

/** Returns the old object if the new one is equal to it. */
export function useSame<T>(value: T): T {
  const held = useRef(value);
  if (!isEqual(held.current, value)) held.current = value;
  return held.current;
}
