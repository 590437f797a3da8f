/*
 * Draws one tab of the image bar: a button around either the tab's own component or a picture with
 * an optional title. Selection and title visibility are decided by the bar and come in as props. A
 * press hands the tab and its index back to the bar, which decides whether the page changes.
 */
import { isEqual } from "@framework";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { memo } from "react";
import { Image, StyleSheet, type TextStyle, View } from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { TabButton } from "./TabButton";
import type { TabDescriptor } from "./TabDescriptor";

/**
 * Also used to measure titles, so a change of font or size here alters both the drawn and the
 * measured width.
 */
export const tabTitle: TextStyle = { fontFamily: KinetraFonts.getDefault().book, fontSize: 10 };

type ImageTabProps = {
  tab: TabDescriptor;
  index: number;
  isSelected: boolean;
  showsTitle: boolean;
  onPress(tab: TabDescriptor, index: number): void;
};

function Face({ tab: { name, icon, activeIcon }, isSelected, showsTitle }: ImageTabProps) {
  // A selected tab without an `activeIcon` keeps its `icon`. With neither, no picture is drawn.
  const picture = (isSelected && activeIcon) || icon;
  return (
    <View style={styles.face}>
      {picture && <Image source={picture} style={styles.icon} />}
      {showsTitle && name !== "" && (
        <KinetraLabel numberOfLines={1} style={isSelected ? styles.selectedTitle : styles.title}>
          {name}
        </KinetraLabel>
      )}
    </View>
  );
}

/** Compares its tab by value, so that a change of one tab does not redraw the others. */
export const ImageTab = memo((props: ImageTabProps) => {
  const { tab, index, isSelected, onPress } = props;
  const { component: Custom, componentProps } = tab;
  // An `aria-label` wins over the name. `isSelected` comes after `componentProps`, so the bar's
  // value replaces one given there.
  return (
    <TabButton
      label={tab["aria-label"] ?? tab.name}
      isSelected={isSelected}
      testID={tab.testID}
      onPress={() => onPress(tab, index)}
      style={styles.tab}
    >
      {Custom ? <Custom {...componentProps} isSelected={isSelected} /> : <Face {...props} />}
    </TabButton>
  );
}, isEqual);

/**
 * The face's top margin of 14 equals the bar's HEADROOM, which puts the face level with the strip.
 */
const styles = StyleSheet.create({
  tab: { flex: 1 },
  face: { marginTop: 14, height: Theme.primaryTabsHeight, alignItems: "center", justifyContent: "center" },
  icon: { width: 24, height: 24 },
  title: { ...tabTitle, color: Theme.colors.common.quietText },
  selectedTitle: { ...tabTitle, color: Theme.colors.common.text },
});
