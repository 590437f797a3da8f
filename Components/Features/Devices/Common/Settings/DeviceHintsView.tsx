/*
 * Shows the tips as a numbered column under a heading, with a back button in a bar that stays in
 * place while the column scrolls. A tip that carries onPress gets an underlined label, so the
 * presenter decides which tips are links.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraBackButton } from "@ui/Controls/Buttons/KinetraBackButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import type { DeviceTip } from "@ui/DeviceFeature";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import type { DeviceHintsProps } from "./DeviceHintsPresenter";

export class DeviceHintsView extends PureComponent<DeviceHintsProps> {
  /**
   * The label doubles as the key, so two tips in one list must not share a label. The index starts
   * at 0 and the disc shows it plus one, so the first tip reads 1. Without onPress the second
   * style is undefined, which React Native ignores.
   */
  private renderTip = ({ label, image, onPress }: DeviceTip, index: number) => (
    <View key={label} style={styles.tip}>
      <View style={styles.disc}>
        <KinetraLabel style={styles.number}>{String(index + 1)}</KinetraLabel>
      </View>
      <Image source={image} resizeMode="contain" style={styles.image} />
      <KinetraLabel onPress={onPress} style={[styles.label, onPress && styles.link]}>
        {label}
      </KinetraLabel>
    </View>
  );

  override render() {
    const { pageTitle, tips, onBack } = this.props;
    this.componentWillRender();
    return (
      <View style={styles.screen}>
        <View style={styles.bar}>
          <KinetraBackButton useDarkTheme onPress={onBack} />
        </View>
        <ScrollView contentContainerStyle={styles.column}>
          <KinetraLabel role="heading" look="heading" style={styles.title}>
            {pageTitle}
          </KinetraLabel>
          {tips.map(this.renderTip)}
        </ScrollView>
      </View>
    );
  }
}

/**
 * Has to stand before the styles, which read fonts.bold as soon as the module loads.
 */
const fonts = KinetraFonts.getDefault();

/**
 * The radius of 14 is half of the disc's 28, which makes it a circle. Images get only a height of
 * 64, and resizeMode "contain" fits them into it without cropping.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Theme.colors.dark.surface },
  bar: { paddingHorizontal: 16, paddingVertical: 8 },
  column: { alignItems: "center", paddingHorizontal: 32, paddingBottom: 48, gap: 40 },
  title: { lineHeight: 22, color: Theme.colors.dark.text, textAlign: "center" },
  tip: { alignItems: "center", gap: 12 },
  disc: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: Theme.colors.highlight,
  },
  number: { fontFamily: fonts.bold, fontSize: 13, color: Theme.colors.common.text },
  image: { height: 64 },
  label: { fontSize: 13, lineHeight: 20, color: Theme.colors.dark.text, textAlign: "center" },
  link: { textDecorationLine: "underline" },
});
