/*
 * Draws the account creation screen from its props and keeps no state of its own. The fitness
 * level question, when asked for, takes the place of the whole screen. Otherwise the form is
 * mounted, and either the form or the status of the creation is visible, with the login overlay
 * added after them. The form and the status receive the complete props, so a new prop reaches both
 * without a change here.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraInProgressOverlay } from "@ui/Controls/Loaders/KinetraInProgressOverlay";
import { Theme } from "@ui/Theme/Theme";
import { KinetraFitnessLevelView } from "@ui/Vantaro/KinetraFitnessLevelView";
import { StyleSheet, View } from "react-native";
import { AccountFormView } from "./AccountFormView";
import type { CreateAccountProps } from "./CreateAccountProps";
import { CreationStatus } from "./CreationStatus";

export class KinetraCreateAccountView extends PureComponent<CreateAccountProps> {
  private renderFitnessLevel() {
    const { props } = this;
    return (
      <KinetraFitnessLevelView
        headerTitle={props.exercisePatternTitle}
        settingTitle={props.exercisePatternSettingTitle}
        settingDescription={props.exercisePatternSettingDescription}
        actionButtonTitle={props.exercisePatternContinueButtonTitle}
        settingDetails={props.exercisePatternSettingDetails}
        minSliderLabelTitle={props.exercisePatternSedentaryLabelTitle}
        maxSliderLabelTitle={props.exercisePatternAthleticLabelTitle}
        currentSliderIndex={props.currentExercisePatternSettingIndex}
        onSliderIndexChanged={props.onExercisePatternSettingIndexChanged}
        onDismiss={props.onDismissExercisePatternOverlay}
      />
    );
  }

  override render() {
    const { props } = this;
    const { isShownStatusOverlay, isShownExercisePatternOverlay, isLoggingIn } = props;
    // Called ahead of the early return, so it runs whichever of the two screens is drawn.
    this.componentWillRender();
    // Unlike the status, this unmounts the form: whatever its components hold in their own state
    // is gone when the form returns, and only values kept in the props survive.
    if (isShownExercisePatternOverlay) return this.renderFitnessLevel();
    return (
      <View style={styles.screen}>
        {/* Hidden only: its inputs keep what was typed. */}
        <View style={[styles.form, isShownStatusOverlay && styles.hidden]}>
          <KinetraHeader title={props.title.toUpperCase()} onBack={props.onBack} style={styles.header} />
          <AccountFormView {...props} />
        </View>
        {isShownStatusOverlay && <CreationStatus {...props} />}
        {isLoggingIn && <KinetraInProgressOverlay testID="loggingInOverlay" />}
      </View>
    );
  }
}

/**
 * With display "none" the form takes no space, so the status does not share the height of the
 * screen with it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: "#f7f7f7" },
  form: { flex: 1 },
  hidden: { display: "none" },
  header: { backgroundColor: Theme.colors.common.surface },
});
