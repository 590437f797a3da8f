/*
 * Draws the page for the home town: a field that shows the chosen place and a row with a pin below
 * it. The place cannot be typed. Pressing the field or the row calls the same handler, and the
 * presenter then decides how a town is found and passes the finished text back in.
 */
import { icon } from "@framework";
import pin from "@phosphor-icons/core/assets/regular/map-pin.svg?raw";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraValidatingInput } from "@ui/Controls/Inputs/KinetraValidatingInput";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraOnboardingView } from "@ui/Controls/Tutorials/KinetraOnboardingView";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet } from "react-native";
import { onboardingField } from "../onboardingField";

/**
 * `location` is ready for display and empty while no town is known. `isInProgress` covers both
 * finding a position and storing the choice.
 */
export type OnboardingLocationProps = {
  title: string;
  subtitle: string;
  locationHint: string;
  location: string;
  valid: boolean;
  isInProgress: boolean;
  currentLocationText: string;
  onUseMyCurrentLocationPress(): void;
  nextText: string;
  onNext(): void;
  onBack(): void;
};

/**
 * Drawn at 16 to match the size in the styles, so the picture is not scaled.
 */
const ic_location16_gray = icon(pin, Theme.colors.common.quietText, 16);

export class OnboardingLocationView extends PureComponent<OnboardingLocationProps> {
  override render() {
    // The button follows `valid` alone, so it stays enabled during progress if a town is already
    // known. The field, in contrast, holds back its valid mark until the progress has ended.
    const { title, subtitle, valid, nextText, onNext, onBack, onUseMyCurrentLocationPress } = this.props;
    this.componentWillRender();
    return (
      <KinetraOnboardingView
        title={title}
        subtitle={subtitle}
        buttonLabel={nextText}
        buttonDisabled={!valid}
        onButtonPress={onNext}
        onBack={onBack}
      >
        <KinetraValidatingInput
          testID="Social Onboarding Location Input"
          placeholder={this.props.locationHint}
          value={this.props.location}
          isDisplayOnly
          isValidState={valid && !this.props.isInProgress}
          isInProgressState={this.props.isInProgress}
          onPressDisplay={onUseMyCurrentLocationPress}
          style={onboardingField}
        />
        <KinetraButton highlight="opacity" onPress={onUseMyCurrentLocationPress} style={styles.row}>
          <Image source={ic_location16_gray} style={styles.icon} />
          <KinetraLabel look="note" style={styles.text}>
            {this.props.currentLocationText}
          </KinetraLabel>
        </KinetraButton>
      </KinetraOnboardingView>
    );
  }
}

/**
 * The row keeps a height of at least 44 so that it is easy to hit, though its icon is only 16
 * high. The text may shrink, so a long translation wraps instead of pushing past the margin.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 44, marginHorizontal: 32 },
  icon: { width: 16, height: 16 },
  text: { flexShrink: 1 },
});
