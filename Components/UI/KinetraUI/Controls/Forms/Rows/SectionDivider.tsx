/*
 * A plain band that sets groups of rows apart.
 */
import { StyleSheet, View } from "react-native";

export const SectionDivider = () => <View style={styles.band} />;

const styles = StyleSheet.create({ band: { height: 8, backgroundColor: "#0000001a" } });
