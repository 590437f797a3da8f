/*
 * Draws a card as a box with a centred heading, a badge in the left corner and controls in the
 * right one, followed by the content, an optional strip and the logo banner. The badge and the
 * controls are positioned absolutely and take no room themselves. The padding and minimum height
 * of the heading keep the texts and the content clear of them.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { KinetraActivityTypeView } from "../Activities/KinetraActivityTypeView";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { cardBox, cardStrip } from "./cardBox";
import { KinetraCardLogoBanner } from "./KinetraCardLogoBanner";

export type KinetraCardProps = {
  title?: string;
  subtitle?: string;
  icon?: ImageSourcePropType;
  /**
   * Placed in the top right corner, above the content, even if the card has no heading.
   */
  headerChildren?: ReactNode;
  children?: ReactNode;
  /** Draws a strip at the bottom. */
  hasBorderStrip?: boolean;
  /**
   * The banner is mounted in either case and is told through its `visible` prop whether to show.
   */
  showLogoBanner?: boolean;
  style?: StyleProp<ViewStyle>;
};

export class KinetraCard extends PureComponent<KinetraCardProps> {
  override render() {
    const { title, subtitle, icon, headerChildren, children, hasBorderStrip, showLogoBanner, style } =
      this.props;
    // Empty strings count as missing. An icon alone is enough to reserve the heading, as the
    // content would otherwise start underneath the badge.
    const hasHeading = Boolean(title || subtitle || icon);
    this.componentWillRender();
    return (
      <View style={[cardBox, style]}>
        <View style={[styles.header, hasHeading && styles.heading]}>
          {title ? (
            <KinetraLabel testID="title" look="title" style={[styles.title, !subtitle && styles.aloneTitle]}>
              {title}
            </KinetraLabel>
          ) : null}
          {subtitle ? (
            <KinetraLabel testID="subtitle" look="caption" style={styles.subtitle}>
              {subtitle}
            </KinetraLabel>
          ) : null}
          <View style={styles.headerChildren}>{headerChildren}</View>
        </View>
        {icon && (
          <KinetraActivityTypeView
            category="illustrative"
            usage="darkBackground"
            assets={{ lightIcon: icon }}
            style={styles.badge}
          />
        )}
        {children}
        {hasBorderStrip && <View style={cardStrip} />}
        <KinetraCardLogoBanner visible={showLogoBanner ?? false} />
      </View>
    );
  }
}

/** Same width on both sides, for the badge and the menu, so that the title stays centred. */
const SIDE = 72;

/**
 * The badge ends at 16 + 41 = 57, both across and down, so it stays within the side padding and
 * the minimum height of 72. A title without subtitle starts at 18 + 10 = 28, which brings the
 * single line closer to the middle of the badge. The zIndex keeps the header's controls above the
 * content, which is drawn after them.
 */
const styles = StyleSheet.create({
  // Without a title, the children reach under the badge and the menu.
  header: { zIndex: 1, alignItems: "center" },
  heading: { minHeight: 72, paddingHorizontal: SIDE, paddingTop: 18, paddingBottom: 8 },
  title: { textAlign: "center" },
  aloneTitle: { marginTop: 10 },
  subtitle: { marginTop: 4, textAlign: "center" },
  headerChildren: { position: "absolute", top: 16, right: 16 },
  badge: {
    position: "absolute",
    top: 16,
    left: 16,
    width: 41,
    height: 41,
    borderRadius: 20.5,
    borderWidth: 1,
    borderColor: Theme.colors.common.control,
  },
});
