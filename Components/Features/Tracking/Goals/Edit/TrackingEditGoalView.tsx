/*
 * Lays out the screen for editing a goal: the on/off switch, advice, the choice of sport and
 * metric, the period, the target and the button to finish. It holds no goal data itself. Each
 * input calls back to the presenter, which updates its draft and supplies a fresh set of props.
 * Sections whose data is absent are left out, except that a missing target is replaced by the
 * explanation of fitness points.
 */
import type { StringTable } from "@framework";
import { testProps } from "@ui/Binding/testProps";
import { type TypeTile, TypeTiles } from "@ui/Controls/Activities/TypeTiles";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraKeyboardAwareScrollView } from "@ui/Controls/Inputs/KinetraKeyboardAwareScrollView";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import { KinetraInProgressOverlay } from "@ui/Controls/Loaders/KinetraInProgressOverlay";
import { KinetraInputNumber } from "@ui/Controls/Numbers/KinetraInputNumber";
import { KinetraToggleButton } from "@ui/Controls/Toggles/KinetraToggleButton";
import { Theme } from "@ui/Theme/Theme";
import { type ReactNode, useRef } from "react";
import { Image, StyleSheet, View } from "react-native";
import { goalPictures } from "../Pictures/goalPictures";

export type TrackingEditGoalProps = {
  strings: StringTable;
  title: string;
  goalOn: boolean;
  /**
   * While the goal is off, this tells the user to switch it on. Otherwise it is the advice for the
   * kind of goal, if there is any.
   */
  adviceText?: string;
  /**
   * False while the text in the target field is no valid number. The button to finish is then
   * disabled.
   */
  validInput: boolean;
  /**
   * Covers the screen with the progress overlay. It is set when edits are sent and cleared when
   * the sync after them has ended.
   */
  isUpdating: boolean;
  metricTiles: TypeTile<string>[];
  /** This and the next two are set only for goals about a sport. */
  activityTiles?: TypeTile<string>[];
  /**
   * "monthly" selects the second button, and any other value the first.
   */
  timePeriod?: string;
  /**
   * A changed key makes React mount the toggle anew, so that it starts from timePeriod again. If a
   * switch from weekly to monthly is refused, the toggle has already moved; going from key 0 to 1
   * puts it back on weekly.
   */
  timePeriodKey?: number;
  /** Absent for fitness points, whose target is fixed. */
  target?: { value: number | null; unit: string; step: number; minValue: number; maxValue: number };
  targetFormatter(value: number): string;
  /**
   * Receives null when the text is no valid number. The draft then keeps its last valid value but
   * counts as invalid.
   */
  targetOnChangeValue(value: number | null): void;
  onBack(): void;
  /**
   * Sends the goal. The screen closes only after the edit has succeeded and the following sync has
   * ended.
   */
  onDone(): void;
  /**
   * Sent to the service at once, unlike the other choices, which wait for the button to finish. If
   * the service reports an error, the switch goes back.
   */
  onGoalOnToggled(): void;
  /**
   * Also replaces the target, since a number for the old metric would mean nothing for the new
   * one.
   */
  onSelectMetric(metric: string): void;
  /**
   * May change the metric and target too: the draft looks for a stored goal for that sport, or
   * else counts activities.
   */
  onSelectActivity(activity: string): void;
  /**
   * Carries no period. The presenter flips between weekly and monthly, so it must be called once
   * per change.
   */
  onTimePeriodChanged(): void;
};

/**
 * Without a testID, the spread adds no props to the view.
 */
const Section = ({ title, testID, children }: { title?: string; testID?: string; children: ReactNode }) => (
  <View {...(testID && testProps(testID))} style={styles.section}>
    {title && (
      <KinetraLabel look="largeBody" style={styles.title}>
        {title}
      </KinetraLabel>
    )}
    {children}
  </View>
);

const FitnessPoints = ({ strings }: { strings: StringTable }) => (
  <Section title={strings.edit_goal__fitness_point_heading} testID="Fit Score Info">
    <KinetraLabel look="body" style={styles.text}>
      {strings.edit_goal__fitness_point_summary}
    </KinetraLabel>
    <Image source={goalPictures.fitness_points} />
  </Section>
);

export function TrackingEditGoalView(props: TrackingEditGoalProps) {
  const { strings, goalOn, adviceText, activityTiles, metricTiles, timePeriod, target } = props;
  // Shared by the scroll view and the number field. Its current value is null while fitness points
  // are shown, because no field is mounted then.
  const input = useRef<KinetraInputNumber>(null);
  // A goal that is off needs no finishing, because the switch has already sent that change.
  const canFinish = goalOn && props.validInput;
  return (
    <View style={Theme.styles.page}>
      <KinetraHeader title={props.title} onBack={props.onBack} testID="TrackingEditGoalViewBackButton" />
      <KinetraKeyboardAwareScrollView input={input} {...testProps("Goal On Toggle")}>
        <KinetraListItem
          action="toggle"
          title={goalOn ? strings.edit_goal__on : strings.edit_goal__off}
          isToggleOn={goalOn}
          onToggled={props.onGoalOnToggled}
        />
        {adviceText && (
          <Section>
            <KinetraLabel look="body" style={styles.text}>
              {adviceText}
            </KinetraLabel>
          </Section>
        )}
        {activityTiles && (
          <Section title={strings.edit_goal__select_activity}>
            <TypeTiles
              subject="Activity"
              testID="Activity List"
              tiles={activityTiles}
              isOn={goalOn}
              onSelect={props.onSelectActivity}
            />
          </Section>
        )}
        <Section title={strings.edit_goal__select_metric}>
          <TypeTiles
            subject="Metric"
            testID="Metric List"
            tiles={metricTiles}
            isOn={goalOn}
            onSelect={props.onSelectMetric}
          />
        </Section>
        {timePeriod && (
          <Section title={strings.edit_goal__select_time_period} testID="Time Period Toggle">
            <KinetraToggleButton
              key={props.timePeriodKey}
              buttons={[
                { label: strings.edit_goal__time_period_weekly },
                { label: strings.edit_goal__time_period_monthly },
              ]}
              initialState={timePeriod === "monthly" ? 1 : 0}
              toggleChanged={props.onTimePeriodChanged}
              disabled={!goalOn}
              testID="Time Period"
              style={styles.period}
            />
          </Section>
        )}
        {target ? (
          <Section title={strings.edit_goal__select_target} testID="Target Input">
            <KinetraInputNumber
              {...target}
              ref={input}
              mode="formMode"
              autoFocus={false}
              formatter={props.targetFormatter}
              onChangeValue={props.targetOnChangeValue}
              disabled={!goalOn}
              testID="Target"
              aria-label={strings.edit_goal__select_target}
              style={styles.target}
            />
          </Section>
        ) : (
          <FitnessPoints strings={strings} />
        )}
        <View {...testProps("Done Button")} style={styles.footer}>
          <KinetraButton
            disabled={!canFinish}
            onPress={props.onDone}
            style={[Theme.styles.buttonTextPrimary, styles.done, !canFinish && styles.off]}
          >
            {strings.edit_goal__done}
          </KinetraButton>
        </View>
      </KinetraKeyboardAwareScrollView>
      {props.isUpdating && (
        <KinetraInProgressOverlay inProgressText={strings.profile_settings_page__update_in_progress} />
      )}
    </View>
  );
}

const { gray } = Theme.colors.common;

const styles = StyleSheet.create({
  section: {
    alignItems: "center",
    paddingVertical: 20,
    gap: 16,
    borderBottomWidth: 1,
    borderColor: gray,
  },
  title: { textAlign: "center", marginHorizontal: 16 },
  text: { textAlign: "center", marginHorizontal: 24 },
  period: { height: 40 },
  target: { alignSelf: "stretch" },
  footer: { alignItems: "center", paddingVertical: 24 },
  done: { minWidth: 200, minHeight: 40 },
  off: { backgroundColor: Theme.colors.common.control },
});
