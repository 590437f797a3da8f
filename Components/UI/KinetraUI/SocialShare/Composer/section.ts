import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";

/** For each group of controls below the picture. */
export const section = StyleSheet.create({
  frame: { padding: 16, borderBottomWidth: 1, borderBottomColor: Theme.colors.common.gray },
  title: { color: Theme.colors.common.text },
});
