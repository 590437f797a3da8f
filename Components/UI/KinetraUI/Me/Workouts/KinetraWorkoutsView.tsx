/*
 * Draws the goals screen purely from its props: a header, the sport tiles, a loader or failure
 * text, and one row per goal. It keeps no state of its own, so a tap only calls back, and the
 * selection or list changes when new props arrive. The loader or text sits between tiles and
 * goals, so the sport can still be changed while the list is empty.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { type TypeTile, TypeTiles } from "@ui/Controls/Activities/TypeTiles";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import { LoaderOrText } from "@ui/Controls/Loaders/LoaderOrText";
import { Theme } from "@ui/Theme/Theme";
import { RefreshControl, ScrollView, StyleSheet, View } from "react-native";
import type { WorkoutGoalEntry } from "./workoutGoals";

/**
 * The contract between presenter and view. As the view is a `PureComponent`, a changed list has to
 * come as a new array to be noticed, not as the old one altered in place.
 */
export type KinetraWorkoutsProps = {
  title: string;
  activityTypeStates: TypeTile<number>[];
  onSelectActivity(activityType: number): void;
  workoutGoals: WorkoutGoalEntry[];
  /**
   * Receives the whole entry, because the next screen needs its title as well as its id.
   */
  onSelectLine(goal: WorkoutGoalEntry): void;
  isLoading: boolean;
  /** Shown if there is no catalogue, not even an old one. */
  failure: string;
  onRefresh(): void;
  onBack(): void;
};

export class KinetraWorkoutsView extends PureComponent<KinetraWorkoutsProps> {
  override render() {
    const { title, onBack, activityTypeStates, onSelectActivity, workoutGoals, onSelectLine } = this.props;
    // `isLoading` feeds the loader in the page, while the pull control is given a constant
    // `refreshing={false}` and so shows no lasting spinner.
    const { isLoading, failure, onRefresh } = this.props;
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title={title} onBack={onBack} />
        <ScrollView
          {...testProps("Workout goals")}
          refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
        >
          <TypeTiles
            subject="Activity"
            testID="Activity Type List"
            tiles={activityTypeStates}
            onSelect={onSelectActivity}
            style={styles.sports}
          />
          <LoaderOrText isLoading={isLoading} text={failure} />
          {workoutGoals.map((goal) => (
            <KinetraListItem
              key={goal.id}
              icon={goal.icon}
              title={goal.title}
              subtitle={goal.description}
              action="nextScreen"
              testID={`${goal.id} workout goal item`}
              onItemClicked={() => onSelectLine(goal)}
            />
          ))}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({ sports: { justifyContent: "center", paddingTop: 24 } });
