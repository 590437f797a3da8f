import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";

/** Each kind of control under the picture has one. */
export const section = StyleSheet.create({
  frame: { padding: 16, borderBottomWidth: 1, borderBottomColor: Theme.colors.common.gray },
  title: { fontSize: 12, color: Theme.colors.common.text },
});
