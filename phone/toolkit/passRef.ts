import type { Ref } from "react";

/** For a component that needs the ref of its view itself. */
export function passRef<View>(ref: Ref<View> | undefined, view: View | null) {
  if (typeof ref === "function") return ref(view);
  if (ref) ref.current = view;
}
