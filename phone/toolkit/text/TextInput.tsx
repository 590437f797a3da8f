import type { TextInputProps } from "react-native";
import { TextInput as WebTextInput } from "react-native-web";
import { styleOfText } from "./styleOfText";

/** A press on a field must not also press the touchable around it. */
const ownPresses = {
  onStartShouldSetResponder: () => true,
  onClick: (event: Event) => event.stopPropagation(),
};

/** Browsers also tell of a loss when the user looks at another app, though the field keeps the focus. */
const ifLost = (onBlur: TextInputProps["onBlur"]): TextInputProps["onBlur"] =>
  onBlur && ((event) => event.target !== (document.activeElement as unknown) && onBlur(event));

export const TextInput = (props: TextInputProps) => (
  <WebTextInput {...ownPresses} {...props} onBlur={ifLost(props.onBlur)} style={styleOfText(props)} />
);
