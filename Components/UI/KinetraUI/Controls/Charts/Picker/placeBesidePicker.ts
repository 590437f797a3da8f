import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";

const styles = StyleSheet.create({
  picker: { position: "absolute", top: 48, left: 0, right: 0 },
  graph: { marginHorizontal: 172 },
});

/** On a phone turned aside, the graph gets the space between the two columns of the picker. */
export const placeBesidePicker = () => (Theme.isTurnedAside() ? styles : { picker: null, graph: null });
