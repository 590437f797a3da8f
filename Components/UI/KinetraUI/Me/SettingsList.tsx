import { KinetraHeader, type KinetraHeaderProps } from "@ui/Controls/Labels/KinetraHeader";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";

/** A screen of rows, under its title. */
export const SettingsList = ({ children, ...header }: KinetraHeaderProps & { children: ReactNode }) => (
  <View style={styles.screen}>
    <KinetraHeader {...header} />
    <ScrollView>{children}</ScrollView>
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Theme.colors.common.surface } });
