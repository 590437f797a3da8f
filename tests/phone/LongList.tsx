/*
 * Shows 3000 rows in 60 sections with sticky headers. Pulling the list down starts a pretended
 * refresh that loads nothing.
 */
import { useState } from "react";
import { SectionList, StyleSheet, Text } from "react-native";

/**
 * Numbers run on across months: month index 1 holds Activity 51 to 100. No text occurs twice,
 * which `keyExtractor` relies on, as the text is the key.
 */
const months = Array.from({ length: 60 }, (_, month) => ({
  title: `Month ${month + 1}`,
  data: Array.from({ length: 50 }, (_, day) => `Activity ${month * 50 + day + 1}`),
}));

export function LongList() {
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 1500);
  };
  return (
    <SectionList
      sections={months}
      stickySectionHeadersEnabled
      refreshing={refreshing}
      onRefresh={refresh}
      keyExtractor={(item) => item}
      renderSectionHeader={({ section }) => <Text style={styles.header}>{section.title}</Text>}
      renderItem={({ item }) => <Text style={styles.row}>{item}</Text>}
    />
  );
}

const styles = StyleSheet.create({
  header: { padding: 8, paddingLeft: 16, backgroundColor: "#e4e6df", fontWeight: "600" },
  row: { padding: 20, backgroundColor: "#fff", borderBottomWidth: 1, borderColor: "#eee" },
});
