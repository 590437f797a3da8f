/*
 * Draws the page for the display name: one text field inside the common onboarding view. It keeps
 * no state; the presenter passes in the text and the result of its check, and gets each change
 * back.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraValidatingInput } from "@ui/Controls/Inputs/KinetraValidatingInput";
import { KinetraOnboardingView } from "@ui/Controls/Tutorials/KinetraOnboardingView";
import { onboardingField } from "../onboardingField";

/**
 * `valid` and `validating` can both be true, because a name that was found valid is still being
 * stored.
 */
export type OnboardingDisplayNameProps = {
  title: string;
  subtitle: string;
  displayNameHint: string;
  displayName: string;
  onDisplayNameChanged(text: string): void;
  onBlur(): void;
  error: boolean;
  errorMessage: string;
  valid: boolean;
  validating: boolean;
  nextText: string;
  onNext(): void;
  onBack(): void;
};

/**
 * The field accepts no more characters than this, so longer names cannot be typed or pasted in
 * full.
 */
const LONGEST = 64;

export class OnboardingDisplayNameView extends PureComponent<OnboardingDisplayNameProps> {
  override render() {
    // The button depends on `valid` alone, while the field shows its valid mark only when no check
    // or storing is running. The done key calls the same onNext even when the button is disabled,
    // so the handler has to refuse a name that is not valid.
    const { title, subtitle, valid, nextText, onNext, onBack } = this.props;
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
          testID="Social Onboarding Display Name Input"
          placeholder={this.props.displayNameHint}
          value={this.props.displayName}
          isPrefilled
          maxLength={LONGEST}
          returnKeyType="done"
          blurOnSubmit
          animatedStatusIcons
          isErrorState={this.props.error}
          isValidState={valid && !this.props.validating}
          isInProgressState={this.props.validating}
          errorInfo={this.props.errorMessage}
          onChangeText={this.props.onDisplayNameChanged}
          onBlur={this.props.onBlur}
          onSubmitEditing={onNext}
          style={onboardingField}
        />
      </KinetraOnboardingView>
    );
  }
}
