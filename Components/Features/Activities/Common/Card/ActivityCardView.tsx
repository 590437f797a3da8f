/*
 * Draws one activity card: a hero at the top, then the title, subtitle and figures, a banner in
 * the corner, an overlay and, if there are extension details, a strip at the bottom. It keeps no
 * state of its own; what is shown comes in through the props. The whole card sits in a
 * ShareableCard, which receives the same remaining props as the hero, while the strip has its own
 * share button that calls onChooseCTAShare.
 */
import type { FormattedValue, StringTable } from "@framework";
import type { ActivityAssets } from "@ui/ActivityFeature";
import { Presented } from "@ui/Binding/Presented";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";
import {
  KinetraActivityBanner,
  type KinetraActivityBannerProps,
} from "@ui/Controls/Activities/KinetraActivityBanner";
import { KinetraActivityTitle } from "@ui/Controls/Activities/KinetraActivityTitle";
import { KinetraAvatarView } from "@ui/Controls/Images/KinetraAvatarView";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { ShareableCard, type ShareableCardProps } from "@ui/SocialShare/ShareableCard";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import { CardExtension } from "./CardExtension";
import type { CardExtensionDetails } from "./CardExtensionDetails";
import { CardHero, type CardHeroProps } from "./CardHero";

export type ActivityCardProps = ShareableCardProps &
  CardHeroProps &
  Pick<KinetraActivityBannerProps, "heroActivityMetric" | "cohortUpperTier"> & {
    strings: StringTable;
    title: string;
    subtitle: string;
    assets: ActivityAssets;
    /**
     * Either figure may be absent. The remaining one is then centred alone in the row.
     */
    primaryMetric?: FormattedValue;
    secondaryMetric?: FormattedValue;
    /** "busyBackground", "default" or a medal's name. */
    activityTypeViewUsage: string;
    extensionDetails?: CardExtensionDetails;
    onChooseCTAShare(): void;
    /**
     * Rendered after the hero, the texts and the banner, so it is drawn above them where they
     * overlap.
     */
    rootOverlay: PresenterAndView;
    /** Of the other user who did the activity. */
    opaqueId?: string;
  };

export class ActivityCardView extends PureComponent<ActivityCardProps> {
  /**
   * With an opaqueId the block loses its upper padding and the avatar takes that place,
   * overlapping the hero above it.
   */
  private renderTexts() {
    const { title, subtitle, primaryMetric, secondaryMetric, opaqueId } = this.props;
    // Keeps the primary figure before the secondary one and drops missing ones, so that value and
    // unit can be read below without a check.
    const figures = [primaryMetric, secondaryMetric].filter((figure) => figure !== undefined);
    return (
      <View style={[styles.texts, opaqueId !== undefined && styles.underAvatar]}>
        {opaqueId !== undefined && (
          <View style={styles.avatar}>
            <KinetraAvatarView size={40} opaqueId={opaqueId} />
          </View>
        )}
        <KinetraActivityTitle title={title} />
        <KinetraLabel look="caption" style={styles.subtitle}>
          {subtitle}
        </KinetraLabel>
        <View style={styles.figures}>
          {figures.map(({ value, unit }) => (
            <KinetraQuantity key={unit} {...{ value, unit }} valueStyle={styles.value} />
          ))}
        </View>
      </View>
    );
  }

  /**
   * The strip is keyed by its title and value, so a new text mounts a new CardExtension that
   * measures itself afresh. Without the key, a strip that had once dropped its value would go on
   * hiding later ones, however short.
   */
  override render() {
    const { strings, assets, extensionDetails, rootOverlay, ...props } = this.props;
    // React has no lifecycle method of this name, so it is called by hand on each render.
    this.componentWillRender();
    return (
      <ShareableCard {...props} menuTestID="ActivityContextMenu">
        <CardHero {...props} strings={strings} />
        {this.renderTexts()}
        <KinetraActivityBanner
          usage={props.activityTypeViewUsage}
          assets={assets}
          heroActivityMetric={props.heroActivityMetric}
          cohortUpperTier={props.cohortUpperTier}
          style={styles.banner}
        />
        <Presented presenter={rootOverlay.presenter} presentedComponent={rootOverlay.presentedViewClass} />
        {extensionDetails && (
          <CardExtension
            key={`${extensionDetails.title}${extensionDetails.value}`}
            {...extensionDetails}
            shareLabel={strings.activity__context_menu__share}
            onShare={props.onChooseCTAShare}
          />
        )}
      </ShareableCard>
    );
  }
}

/**
 * The avatar of 40 with a padding of 4 on both sides makes 48: a radius of 24 turns its background
 * into a disc, and the margin of -24 lifts the upper half over the hero. Change these numbers
 * together.
 */
const styles = StyleSheet.create({
  texts: { alignItems: "center", paddingTop: 20, paddingBottom: 20, paddingHorizontal: 16 },
  underAvatar: { paddingTop: 0 },
  avatar: { marginTop: -24, padding: 4, borderRadius: 24, backgroundColor: Theme.colors.common.surface },
  subtitle: { marginTop: 4, textAlign: "center" },
  figures: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: 24, marginTop: 12 },
  value: { fontSize: 24 },
  banner: { position: "absolute", top: 16, left: 16 },
});
