import { TextInput } from "react-native-web";

type FocusState = { currentlyFocusedField(): unknown; currentlyFocusedInput?(): unknown };

// The stack navigator asks by the newer name.
const state = (TextInput as unknown as { State: FocusState }).State;
state.currentlyFocusedInput ??= state.currentlyFocusedField;

export { TextInput };
