/*
 * Lays out an onboarding page: a header with the way back, then a scrolling area with the titles
 * and the owner's children, then an optional button. The component keeps no state, so what is
 * shown follows from the props alone. The button stands outside the scrolling area and therefore
 * stays in view however long the children are.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { KinetraButton } from "../Buttons/KinetraButton";
import { KinetraFadeInView } from "../Containers/KinetraFadeInView";
import { KinetraHeader } from "../Labels/KinetraHeader";
import { KinetraLabel } from "../Labels/KinetraLabel";

export type KinetraOnboardingViewProps = {
  onBack?(): void;
  title?: string;
  subtitle?: string;
  buttonLabel?: string;
  onButtonPress?(): void;
  /**
   * Removes the button altogether instead of greying it.
   */
  buttonDisabled?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/**
 * Shared by the content and the button, which has a fade of its own because it may appear later
 * than the page.
 */
const FADE_IN = 300;

export class KinetraOnboardingView extends PureComponent<KinetraOnboardingViewProps> {
  private renderButton() {
    const { buttonLabel, onButtonPress, buttonDisabled } = this.props;
    // A label alone is not enough: without a handler there is no button. When the button becomes
    // enabled it is mounted anew.
    if (!onButtonPress || buttonDisabled) return null;
    return (
      <KinetraFadeInView duration={FADE_IN} style={[Theme.styles.footer, styles.footer]}>
        <KinetraButton onPress={onButtonPress} style={styles.button}>
          <KinetraLabel look="title" style={styles.buttonLabel}>
            {buttonLabel}
          </KinetraLabel>
        </KinetraButton>
      </KinetraFadeInView>
    );
  }

  override render() {
    const { onBack, title, subtitle, children, style } = this.props;
    // React has no such lifecycle step, so render has to call it itself.
    this.componentWillRender();
    return (
      <View style={[Theme.styles.page, style]}>
        <KinetraHeader onBack={onBack} />
        <KinetraFadeInView duration={FADE_IN} style={styles.content}>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.scrolled}>
            {title || subtitle ? (
              <View style={[Theme.styles.titleContainer1, Theme.isScreenSmall() && styles.tight]}>
                {title ? (
                  <KinetraLabel role="heading" style={Theme.styles.title1}>
                    {title}
                  </KinetraLabel>
                ) : null}
                {subtitle ? <KinetraLabel style={Theme.styles.subtitle1}>{subtitle}</KinetraLabel> : null}
              </View>
            ) : null}
            {children}
          </ScrollView>
          {this.renderButton()}
        </KinetraFadeInView>
      </View>
    );
  }
}

/**
 * The relative footer comes after the theme's footer style and so wins over its position, which
 * keeps the button below the scrolling area instead of on top of it.
 */
const styles = StyleSheet.create({
  content: { flex: 1 },
  scrolled: { paddingBottom: 16 },
  footer: { position: "relative" },
  tight: { paddingTop: 16 },
  button: {
    minHeight: 40,
    borderRadius: 24,
    paddingHorizontal: 36,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: Theme.colors.highlight,
  },
  buttonLabel: { textAlign: "center" },
});
