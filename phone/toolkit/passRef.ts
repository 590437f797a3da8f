import type { Ref } from "react";

/** For components that use the `ref` of their view themselves, and must also pass it on. */
export function passRef<View>(ref: Ref<View> | undefined, view: View | null) {
  if (typeof ref === "function") return ref(view);
  if (ref) ref.current = view;
}
