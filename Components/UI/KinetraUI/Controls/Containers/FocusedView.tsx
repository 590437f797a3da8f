import { useLayoutEffect, useRef, useState } from "react";
import { View, type ViewProps } from "react-native";
import { takeFocus } from "#phone/focus";

/** Takes the focus when it appears, and returns it when it goes. */
export function FocusedView(props: ViewProps) {
  const view = useRef<View>(null);
  // Read now, because it loses the focus if this view takes its place.
  const [opener] = useState(() => document.activeElement);
  useLayoutEffect(() => {
    const { activeElement, body } = document;
    return takeFocus(view.current!, activeElement === body ? opener : activeElement);
  }, [opener]);
  return <View {...props} ref={view} tabIndex={-1} />;
}
