import type { TextInputProps } from "react-native";
import { TextInput as WebTextInput } from "react-native-web";
import { styleOfText } from "./styleOfText";

/** A press on a field must not also press the touchable around it. */
const ownPresses = {
  onStartShouldSetResponder: () => true,
  onClick: (event: Event) => event.stopPropagation(),
};

export const TextInput = (props: TextInputProps) => (
  <WebTextInput {...ownPresses} {...props} style={styleOfText(props)} />
);
