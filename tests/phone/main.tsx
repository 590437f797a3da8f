/*
 * Starts an app with one tab for each example page. The selected name picks the component from
 * `pages`, marks its tab and decides whether the page gets a scroll view. At load, the module
 * listens to the back key, registers the root component and then hides the splash screen.
 */
import { useEffect, useState } from "react";
import {
  AppRegistry,
  BackHandler,
  ScrollView,
  StatusBar,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
} from "react-native";
import { getSafeAreaInsets } from "#phone/safe-area";
import { splashScreen } from "#phone/splash";
import { Controls } from "./Controls";
import { Dialogs } from "./Dialogs";
import { Films } from "./Films";
import { LongList } from "./LongList";
import { Pictures } from "./Pictures";

/**
 * The keys serve as tab labels, in this order, so a new entry gets its tab without further code.
 */
const pages = { Dialogs, Controls, Pictures, Films, List: LongList };
type PageName = keyof typeof pages;

/** An example of each view that the phone provides. */
function Views() {
  const [name, setName] = useState<PageName>("Dialogs");
  const [paddingTop, setPaddingTop] = useState(0);
  const Page = pages[name];
  // The inset arrives later: the tabs start without padding and move down once it is known.
  useEffect(() => {
    getSafeAreaInsets().then(({ top }) => setPaddingTop(top));
  }, []);
  // The list scrolls by itself and needs a bounded height to render only rows near the visible
  // part, so it stays outside the scroll view.
  return (
    <View style={styles.page}>
      <StatusBar barStyle="dark-content" backgroundColor="#fff" />
      <View role="tablist" style={[styles.tabs, { paddingTop }]}>
        {(Object.keys(pages) as PageName[]).map((tab) => (
          <TouchableOpacity
            key={tab}
            role="tab"
            aria-selected={tab === name}
            style={styles.tab}
            onPress={() => setName(tab)}
          >
            <Text style={[styles.label, tab === name && styles.selected]}>{tab}</Text>
          </TouchableOpacity>
        ))}
      </View>
      {name === "List" ? (
        <Page />
      ) : (
        <ScrollView contentContainerStyle={styles.content}>
          <Page />
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: "#f4f4f2" },
  tabs: { flexDirection: "row", backgroundColor: "#fff" },
  tab: { flexGrow: 1, paddingVertical: 14 },
  label: { textAlign: "center", color: "#888", fontWeight: "600" },
  selected: { color: "#222" },
  content: { padding: 16, gap: 16 },
});

BackHandler.addEventListener("hardwareBackPress", () => {
  console.log("back key");
  // False means not handled, so the default action of the back key still follows.
  return false;
});
AppRegistry.registerComponent("Views", () => Views);
splashScreen.hide();
