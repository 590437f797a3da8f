import type { TextInputProps } from "react-native";
import { TextInput as WebTextInput } from "react-native-web";

type FocusState = { currentlyFocusedField(): unknown; currentlyFocusedInput?(): unknown };

const { State } = WebTextInput as unknown as { State: FocusState };
// The stack navigator uses the newer name of this method.
State.currentlyFocusedInput ??= State.currentlyFocusedField;

/** A press on a field must not also press the touchable around it. */
const ownPresses = {
  onStartShouldSetResponder: () => true,
  onClick: (event: Event) => event.stopPropagation(),
};

export const TextInput = Object.assign(
  (props: TextInputProps) => <WebTextInput {...ownPresses} {...props} />,
  { State },
);
