/*
 * Draws one full page from its props: texts on top, a picture or view in the middle, buttons and a
 * link at the bottom. The mode decides about the middle, or hides everything, while texts and
 * actions depend on which strings are given. Handlers come in with the props, so the view keeps no
 * state of its own.
 */
import { Presented } from "@ui/Binding/Presented";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraWebLink } from "@ui/Controls/Labels/KinetraWebLink";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native";
import { splashScreen } from "#phone/splash";
import type { ActionOverlayProps } from "../Overlays/ActionOverlayProps";
import { OverlayPage } from "../Overlays/OverlayPage";

/** Used for the import from the earlier app, and for all prompts that cover the screens. */
export class KinetraMigrationView extends PureComponent<ActionOverlayProps> {
  /**
   * Runs once per mounted view, after its first render. The splash screen goes one frame later, so
   * that the page has a chance to be drawn before it is uncovered. A view that is mounted as
   * hidden leaves the splash screen alone, and a later change of mode does not come through here.
   */
  override componentDidMount() {
    if (this.props.mode !== "hidden") requestAnimationFrame(() => splashScreen.hide());
  }

  override render() {
    this.componentWillRender();
    const { mode, title, primaryText, secondaryText, onBackKey } = this.props;
    // With null, the cover and its back key handler are not mounted either, so a hidden prompt
    // does not hold back the key.
    if (mode === "hidden") return null;
    return (
      <OverlayPage style={styles.page} aria-label={title ?? undefined} onBackKey={onBackKey}>
        <View style={styles.texts}>
          <KinetraLabel look="heading" style={styles.title}>
            {title}
          </KinetraLabel>
          <KinetraLabel style={styles.text}>{primaryText}</KinetraLabel>
          {secondaryText ? (
            <KinetraLabel style={[styles.text, styles.secondaryText]}>{secondaryText}</KinetraLabel>
          ) : null}
        </View>
        <View style={styles.middle}>{this.renderMiddle()}</View>
        <View style={styles.actions}>{this.renderActions()}</View>
      </OverlayPage>
    );
  }

  private renderMiddle(): ReactNode {
    const { mode, image, presenterAndView } = this.props;
    switch (mode) {
      case "welcome":
        return <Picture source={pictures.il_splashCharacters} />;
      case "success":
        return (
          <View style={styles.disc}>
            <Image source={pictures.ic_completed} style={styles.mark} />
          </View>
        );
      // This picture does not fill the box but takes its height from a 4:3 ratio: at a width of
      // 320 it is 240 high, if the box allows that. The automatic top margin pushes it down to the
      // lower edge.
      case "failure":
        return (
          <Image source={pictures.il_characterFaild} style={styles.standingPicture} resizeMode="contain" />
        );
      case "info":
        return <Picture source={pictures.graphic_tipcard} />;
      // This mode and the next one need their data as well. Without an image, or without a
      // presenter and view, the middle stays empty.
      case "custom-image":
        return image ? <Picture source={image} /> : null;
      case "custom-view":
        return presenterAndView ? (
          <Presented
            presenter={presenterAndView.presenter}
            presentedComponent={presenterAndView.presentedViewClass}
          />
        ) : null;
      // A page without a mode ends here, such as the empty object that the migration presenter
      // starts with. The middle then shows nothing but keeps its room between texts and actions.
      default:
        return null;
    }
  }

  /**
   * Each part appears only if its text is given. The button texts are passed a second time as
   * accessible names, because a spinner takes the place of the visible caption while that button
   * is loading.
   */
  private renderActions() {
    const { primaryButtonText, secondaryButtonText, linkText, linkUrl, onLinkPressed } = this.props;
    const { buttonsDisabled, loadingButton, onPrimaryButtonPressed, onSecondaryButtonPressed } = this.props;
    const faded = buttonsDisabled ? styles.faded : null;
    return (
      <>
        {primaryButtonText ? (
          <KinetraButton
            style={[Theme.styles.buttonTextPrimary, faded]}
            fontSize={Theme.buttonFontSizeNormal}
            disabled={buttonsDisabled}
            onPress={onPrimaryButtonPressed}
            aria-label={primaryButtonText}
            testID="Migration View Primary Button"
          >
            {loadingButton === "primary" ? <Spinner /> : primaryButtonText}
          </KinetraButton>
        ) : null}
        {secondaryButtonText ? (
          <KinetraButton
            style={[styles.secondaryButton, faded]}
            fontSize={Theme.buttonFontSizeSmall}
            disabled={buttonsDisabled}
            onPress={onSecondaryButtonPressed}
            aria-label={secondaryButtonText}
            hitSlop={SECONDARY_HIT_SLOP}
            testID="Migration View Secondary Button"
          >
            {loadingButton === "secondary" ? <Spinner /> : secondaryButtonText}
          </KinetraButton>
        ) : null}
        {linkText ? (
          <KinetraWebLink style={[styles.link, faded]} url={linkUrl ?? undefined} onPress={onLinkPressed}>
            {linkText}
          </KinetraWebLink>
        ) : null}
      </>
    );
  }
}

/**
 * Scales the picture until it fits into the middle box as a whole, so nothing is cropped whatever
 * its proportions are.
 */
const Picture = ({ source }: { source: ImageSourcePropType }) => (
  <Image source={source} style={styles.picture} resizeMode="contain" />
);

const Spinner = () => (
  <KinetraPulsatingSpinner size="small" color={Theme.colors.common.text} style={styles.spinner} />
);

/**
 * The secondary button is at least 30 high, so 7 more above and below make 30 + 7 + 7 = 44 for
 * touches. As 7 is less than half of the gap of 16 between the actions, the enlarged area stays
 * clear of its neighbours.
 */
const SECONDARY_HIT_SLOP = { top: 7, bottom: 7, left: 0, right: 0 };
const { medium } = KinetraFonts.getDefault();

/**
 * Texts and actions each take at least a quarter of the height, so the flexible middle gets half
 * of it at most. The radius of the disc has to stay half its side, 100 of 200, to keep it a
 * circle.
 */
const styles = StyleSheet.create({
  page: {
    backgroundColor: Theme.colors.common.surface,
    paddingHorizontal: 32,
    paddingVertical: 16,
  },
  texts: { minHeight: "25%", alignItems: "center", justifyContent: "center" },
  title: { textAlign: "center", marginBottom: 12 },
  text: {
    fontFamily: medium,
    fontSize: 12,
    lineHeight: 16,
    color: Theme.colors.common.quietText,
    textAlign: "center",
  },
  secondaryText: { marginTop: 12 },
  middle: { flex: 1, alignItems: "center", justifyContent: "center" },
  picture: { width: "100%", height: "100%" },
  standingPicture: { width: "100%", aspectRatio: 4 / 3, maxHeight: "100%", marginTop: "auto" },
  disc: {
    width: 200,
    height: 200,
    borderRadius: 100,
    backgroundColor: Theme.colors.highlight,
    alignItems: "center",
    justifyContent: "center",
  },
  mark: { width: 96, height: 96 },
  actions: { minHeight: "25%", alignItems: "center", justifyContent: "center", gap: 16 },
  secondaryButton: {
    minHeight: 30,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: Theme.colors.common.border,
    backgroundColor: Theme.colors.common.surface,
    paddingHorizontal: 20,
    paddingVertical: 6,
    justifyContent: "center",
  },
  /** Makes the link easier to hit, without overlapping others. */
  link: { paddingHorizontal: 16 },
  faded: { opacity: 0.5 },
  /** As high as the text that it replaces. */
  spinner: { marginVertical: -6 },
});
