import { useLayoutEffect, useRef } from "react";
import { View, type ViewProps } from "react-native";
import { takeFocus } from "#phone/focus";

/** Takes the focus when it appears, and returns it when it goes. */
export function FocusedView(props: ViewProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => takeFocus(view.current!), []);
  return <View {...props} ref={view} tabIndex={-1} />;
}
