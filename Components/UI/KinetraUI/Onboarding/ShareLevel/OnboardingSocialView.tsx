/*
 * Shows two radio choices side by side, public and private, above a caption with an info icon. It
 * keeps no state: render hands each choice its picture, text and callback, and renderChoice works
 * out both marks from the props. A tap only calls the callback; the marks change when new props
 * come in.
 */
import { icon, type Picture } from "@framework";
import info from "@phosphor-icons/core/assets/regular/info.svg?raw";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraAnimatedRadio } from "@ui/Controls/Buttons/KinetraAnimatedRadio";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraOnboardingView } from "@ui/Controls/Tutorials/KinetraOnboardingView";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import { onboardingPictures } from "../onboardingPictures";

export type OnboardingSocialProps = {
  title: string;
  subtitle: string;
  agreeText: string;
  disagreeText: string;
  learnMoreText: string;
  /**
   * Comes from the stored profile, whereas nextSelected holds the tap that is being stored or has
   * just been stored.
   */
  isPublic: boolean;
  isPublicUpdating: boolean;
  isToggled: boolean;
  nextSelected: "PUBLIC" | "PRIVATE" | null;
  onTogglePublic(): void;
  onTogglePrivate(): void;
  onBack(): void;
};

/**
 * Made once when the module loads, so that renders share it.
 */
const ic_info16_gray = icon(info, Theme.colors.common.quietText, 16);

export class OnboardingSocialView extends PureComponent<OnboardingSocialProps> {
  private renderChoice(isForPublic: boolean, picture: Picture, text: string, onPress: () => void) {
    const { isPublic, isPublicUpdating, isToggled, nextSelected } = this.props;
    // A profile without a share level gives isPublic false, so it marks the private choice as
    // checked.
    const isSelected = isPublic === isForPublic;
    // Testing isToggled keeps a null nextSelected from counting as private: null === "PUBLIC" is
    // false, which equals isForPublic of the second choice.
    const isChosen = isToggled && (nextSelected === "PUBLIC") === isForPublic;
    return (
      <KinetraButton
        highlight="opacity"
        role="radio"
        aria-label={text}
        aria-checked={isSelected}
        onPress={onPress}
        style={styles.choice}
      >
        <Image source={picture} style={styles.picture} />
        <KinetraLabel look="largeBody" style={styles.label}>
          {text}
        </KinetraLabel>
        <KinetraAnimatedRadio visible={isChosen} updating={isPublicUpdating} selected={isSelected} />
      </KinetraButton>
    );
  }

  override render() {
    const { title, subtitle, agreeText, disagreeText, learnMoreText, onBack } = this.props;
    this.componentWillRender();
    return (
      <KinetraOnboardingView title={title} subtitle={subtitle} onBack={onBack}>
        <View role="radiogroup" aria-label={title} style={styles.choices}>
          {this.renderChoice(
            true,
            onboardingPictures.graphic_connectfriends_yes,
            agreeText,
            this.props.onTogglePublic,
          )}
          {this.renderChoice(
            false,
            onboardingPictures.graphic_connectfriends_no,
            disagreeText,
            this.props.onTogglePrivate,
          )}
        </View>
        <View style={styles.more}>
          <Image source={ic_info16_gray} style={styles.info} />
          <KinetraLabel look="caption" style={styles.moreText}>
            {learnMoreText}
          </KinetraLabel>
        </View>
      </KinetraOnboardingView>
    );
  }
}

/**
 * The two choices share their row equally up to 180 each. In a row 358 wide each gets (358 - 16) /
 * 2 = 171; from 376 on both stay at 180 and sit in the centre.
 */
const styles = StyleSheet.create({
  choices: { flexDirection: "row", justifyContent: "center", gap: 16, marginTop: 16, marginHorizontal: 16 },
  choice: { flex: 1, maxWidth: 180, alignItems: "center", gap: 12, paddingVertical: 8 },
  picture: { width: 128, height: 128 },
  label: { textAlign: "center" },
  more: { flexDirection: "row", justifyContent: "center", gap: 8, marginTop: 32, marginHorizontal: 32 },
  info: { width: 16, height: 16 },
  moreText: { flexShrink: 1, lineHeight: 16 },
});
