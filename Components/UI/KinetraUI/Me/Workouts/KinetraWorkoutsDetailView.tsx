/*
 * Draws one workout: header, texts, difficulty slider and steps. While a change is being sent a
 * spinner replaces the texts, and until the level is known a loader or the failure text stands in
 * for the slider. The view keeps no state: a move of the slider goes out through
 * onUserDifficultyLevelIndexChanged, and the new level comes back in the props.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { LoaderOrText } from "@ui/Controls/Loaders/LoaderOrText";
import { Theme } from "@ui/Theme/Theme";
import { KinetraLevelSlider, type Level } from "@ui/Vantaro/KinetraLevelSlider";
import { ScrollView, StyleSheet, View } from "react-native";
import { WorkoutStepRow } from "./WorkoutStepRow";
import type { WorkoutStep } from "./workoutSteps";

export type KinetraWorkoutsDetailProps = {
  title: string;
  workoutTitle: string;
  workoutDescription: string;
  /**
   * Affects the texts only. The slider stays in place, so another level can be picked while one is
   * being sent.
   */
  isUpdating: boolean;
  /** Counts from 0, and is undefined until it is known. */
  level: number | undefined;
  /**
   * Must not be empty, because the first and last titles label the ends of the slider. Of the
   * presenter's five entries those are 0 and 4, the easy and the harder title.
   */
  userDifficultyLevelDetails: Level[];
  onUserDifficultyLevelIndexChanged(index: number): void;
  /**
   * Only looked at while level is undefined.
   */
  isLoading: boolean;
  /** Shown if the workout could not be loaded. */
  failure: string;
  /**
   * Each step's order is its React key, so no two steps may share one.
   */
  steps: WorkoutStep[];
  onBack(): void;
};

export class KinetraWorkoutsDetailView extends PureComponent<KinetraWorkoutsDetailProps> {
  private renderLevel() {
    const { level, userDifficultyLevelDetails: levels, isLoading, failure, workoutTitle } = this.props;
    // Compares with undefined instead of testing for a falsy value, because 0 is the first level
    // and must show the slider.
    if (level === undefined) return <LoaderOrText isLoading={isLoading} text={failure} />;
    return (
      <View {...testProps("Workout level")} style={styles.level}>
        <KinetraLevelSlider
          aria-label={workoutTitle}
          settingDetails={levels}
          minSliderLabelTitle={levels[0].title}
          maxSliderLabelTitle={levels[levels.length - 1].title}
          currentSliderIndex={level}
          onSliderIndexChanged={this.props.onUserDifficultyLevelIndexChanged}
          hideSettingDetails
        />
      </View>
    );
  }

  override render() {
    const { title, workoutTitle, workoutDescription, isUpdating, steps, onBack } = this.props;
    this.componentWillRender();
    // The texts sit in a polite live region, so a screen reader announces the change once it is
    // done speaking. The limits of one line for the title and three for the description keep them
    // within the fixed height of 112.
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title={title} onBack={onBack} />
        <ScrollView>
          <View aria-live="polite" style={styles.about}>
            {isUpdating ? (
              <KinetraPulsatingSpinner size="small" />
            ) : (
              <>
                <KinetraLabel look="heading" numberOfLines={1}>
                  {workoutTitle}
                </KinetraLabel>
                <KinetraLabel look="body" numberOfLines={3} style={styles.description}>
                  {workoutDescription}
                </KinetraLabel>
              </>
            )}
          </View>
          {this.renderLevel()}
          <View {...testProps("Workout steps")}>
            {steps.map((step) => (
              <WorkoutStepRow key={step.order} {...step} />
            ))}
          </View>
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  /** Nothing below moves when the texts change. */
  about: {
    height: 112,
    paddingHorizontal: 24,
    alignItems: "center",
    justifyContent: "center",
    borderBottomWidth: 1,
    borderColor: Theme.colors.common.gray,
  },
  description: { marginTop: 4, textAlign: "center" },
  level: { padding: 24 },
});
