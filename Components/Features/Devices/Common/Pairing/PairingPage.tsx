/*
 * Lays out a page with a header for back and help, a scrolling body that starts with the titles,
 * and a footer that stays in view below it. The titles form a polite live region, so a screen
 * reader can announce the next step when the texts change in place.
 */
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { spoken } from "@ui/Controls/spoken";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";

type Props = {
  title?: string;
  subtitle?: string;
  /**
   * Affects the colour of the subtitle and nothing else.
   */
  isError?: boolean;
  /** Test id of the subtitle. */
  subtitleId?: string;
  onBack(): void;
  onHelp(): void;
  children?: ReactNode;
  /**
   * Without it the bar at the bottom is left out together with its padding.
   */
  footer?: ReactNode;
};

/** Frame for all steps of pairing. */
export const PairingPage = ({ title, subtitle, isError, subtitleId, onBack, onHelp, ...parts }: Props) => (
  <View style={Theme.styles.page}>
    <KinetraHeader
      onBack={onBack}
      rightButtonIcon={pictures.ic_help}
      rightButtonLabel={spoken.help}
      onRightButtonPressed={onHelp}
    />
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
      <View aria-live="polite" style={styles.titles}>
        {title ? (
          <KinetraLabel role="heading" style={Theme.styles.title}>
            {title}
          </KinetraLabel>
        ) : null}
        {subtitle ? (
          <KinetraLabel testID={subtitleId} style={[Theme.styles.subtitle, isError && styles.error]}>
            {subtitle}
          </KinetraLabel>
        ) : null}
      </View>
      {parts.children}
    </ScrollView>
    {parts.footer && <View style={styles.footer}>{parts.footer}</View>}
  </View>
);

/**
 * With flexGrow a short body still fills the height, which gives children with flex: 1 room to
 * stretch, and a long one scrolls. The minHeight of the titles lessens jumps when a subtitle comes
 * or goes.
 */
const styles = StyleSheet.create({
  body: { flexGrow: 1, paddingBottom: 24 },
  titles: { minHeight: 72, paddingTop: 24, paddingBottom: 16, paddingHorizontal: 32 },
  error: { color: Theme.colors.error },
  footer: { alignItems: "center", gap: 12, paddingHorizontal: 32, paddingTop: 8, paddingBottom: 24 },
});
