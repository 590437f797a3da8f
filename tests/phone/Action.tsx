/*
 * Draws a rounded button with a centred label that calls `onPress`; `hitSlop` lets touches up to 8
 * points outside it count.
 */
import { StyleSheet, Text, TouchableOpacity } from "react-native";

export const Action = ({ name, onPress }: { name: string; onPress(): void }) => (
  <TouchableOpacity style={styles.action} hitSlop={8} onPress={onPress}>
    <Text style={styles.label}>{name}</Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  action: { padding: 14, borderRadius: 24, backgroundColor: "#bdd731" },
  label: { textAlign: "center", fontWeight: "600" },
});
