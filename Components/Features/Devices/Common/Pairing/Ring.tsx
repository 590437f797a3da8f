import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

/** A device in the middle of the page, with the dots around it that tell that something goes on. */
export const Ring = ({ isTurning, children }: { isTurning: boolean; children: ReactNode }) => (
  <View style={styles.ring}>
    {isTurning && <KinetraPulsatingSpinner size="large" style={StyleSheet.absoluteFill} />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  ring: { alignSelf: "center", width: 224, height: 224, alignItems: "center", justifyContent: "center" },
});
