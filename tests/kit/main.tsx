/*
 * Gathers the example files into groups and shows one group at a time, under a bar of tabs. A tab
 * changes the group in state alone, while the platform button writes platform and group into the
 * address and reloads. At the end the component is registered and the splash screen hidden.
 */
import { useState } from "react";
import { AppRegistry, ScrollView, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { getPlatform } from "#phone/platform";
import { splashScreen } from "#phone/splash";
import "@ui/Theme/fontFaces";
import type { Example } from "./Example";

/**
 * A new file in the folder becomes a group without being listed here. `eager` gives the modules
 * themselves; otherwise these would be functions that return promises, and `examples` could not be
 * read below.
 */
const files = import.meta.glob<{ examples: Example[] }>("./examples/*.tsx", { eager: true });
/**
 * The pattern removes the folders and the ending, so "./examples/tables.tsx" becomes "tables". It
 * needs the `g` flag to match at both ends.
 */
const groups = Object.fromEntries(
  Object.entries(files).map(([path, { examples }]) => [path.replace(/^.*\/|\.tsx$/g, ""), examples]),
);

const otherPlatform = getPlatform() === "ios" ? "android" : "ios";

/** Reloads the page, because some controls read the platform only when they are loaded. */
function open(change: Record<string, string>) {
  // Starting from the present parameters keeps those that are not being changed.
  const address = new URLSearchParams(location.search);
  for (const [key, value] of Object.entries(change)) address.set(key, value);
  location.search = String(address);
}

/** All controls of the kit. The address can select a group and the platform. */
function Kit() {
  // An unknown group in the address is kept as it is and shows an empty list.
  const [group, setGroup] = useState(
    new URLSearchParams(location.search).get("group") ?? Object.keys(groups)[0],
  );
  // The list has the group as its key, so changing groups mounts it anew, scrolled to the top.
  // Names serve as keys and test ids and must differ within a group.
  return (
    <View style={styles.page}>
      <ScrollView horizontal style={styles.bar} contentContainerStyle={styles.tabs}>
        <TouchableOpacity onPress={() => open({ platform: otherPlatform, group })} style={styles.tab}>
          <Text style={styles.platform}>{getPlatform()}</Text>
        </TouchableOpacity>
        {Object.keys(groups).map((name) => (
          <TouchableOpacity key={name} onPress={() => setGroup(name)} style={styles.tab}>
            <Text style={[styles.group, name === group && styles.selected]}>{name}</Text>
          </TouchableOpacity>
        ))}
      </ScrollView>
      <ScrollView key={group} testID="examples" style={styles.examples}>
        {(groups[group] ?? []).map(({ name, element, isDark }) => (
          <View key={name} testID={name} style={[styles.example, isDark && styles.dark]}>
            <Text style={[styles.name, isDark && styles.nameOnDark]}>{name}</Text>
            {element}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: "#ffffff", paddingTop: getPlatform() === "ios" ? 24 : 0 },
  bar: { flexGrow: 0, borderBottomWidth: 1, borderColor: "#dddddd" },
  tabs: { paddingHorizontal: 8 },
  tab: { padding: 12 },
  platform: { fontWeight: "700", color: "#2f7de1" },
  group: { color: "#666666" },
  selected: { color: "#000000", fontWeight: "700" },
  examples: { flex: 1 },
  example: { padding: 16, borderBottomWidth: 1, borderColor: "#eeeeee" },
  dark: { backgroundColor: "#444444" },
  name: { marginBottom: 12, fontSize: 11, color: "#666666" },
  nameOnDark: { color: "#cccccc" },
});

AppRegistry.registerComponent("Kit", () => Kit);
splashScreen.hide();
