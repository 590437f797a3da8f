/*
 * Shows a message in a bordered box with a coloured bar on its left, using the alert role so that
 * screen readers can announce it.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";

export const SignInError = ({ message }: { message: string }) => (
  <View role="alert" style={styles.row}>
    <View style={styles.bar} />
    <View style={styles.box}>
      <KinetraLabel look="body" style={styles.message}>
        {message}
      </KinetraLabel>
    </View>
  </View>
);

/**
 * The box has no left border because the bar forms that edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", marginBottom: 32 },
  bar: { width: 4, backgroundColor: Theme.colors.error },
  box: { flex: 1, borderWidth: 1, borderLeftWidth: 0, borderColor: "#dadada" },
  message: { margin: 16 },
});
