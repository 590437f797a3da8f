import type { GestureResponderEvent, ViewProps } from "react-native";
import { View as WebView } from "react-native-web";

/** Browsers report a tap also as a click. If the view takes the tap, a touchable around it must not get that. */
const ownClicks = ({ onStartShouldSetResponder: takesTap }: ViewProps) =>
  takesTap && { onClick: (event: GestureResponderEvent) => takesTap(event) && event.stopPropagation() };

export const View = (props: ViewProps) => <WebView {...ownClicks(props)} {...props} />;
