/*
 * Draws the workouts as rows of title and description below the page's title. A press hands the
 * row's entry to onSelectLine, and the view itself keeps no state.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import { View } from "react-native";
import { SettingsList } from "../SettingsList";
import type { WorkoutListEntry } from "./KinetraWorkoutsDetailListPresenter";
import { ic_workout_darkgray } from "./workoutPictures";

export type KinetraWorkoutsDetailListProps = {
  title: string;
  /**
   * The entry ids serve as React keys, so they must differ. An empty array leaves the page with
   * just its title.
   */
  workoutsDetails: WorkoutListEntry[];
  /**
   * Receives the entry itself and not its index, so the receiver has nothing to look up.
   */
  onSelectLine(entry: WorkoutListEntry): void;
  onBack(): void;
};

export class KinetraWorkoutsDetailListView extends PureComponent<KinetraWorkoutsDetailListProps> {
  override render() {
    const { title, workoutsDetails, onSelectLine, onBack } = this.props;
    this.componentWillRender();
    return (
      <SettingsList title={title} onBack={onBack}>
        <View {...testProps("Workout goals")}>
          {workoutsDetails.map((entry) => (
            <KinetraListItem
              key={entry.id}
              icon={ic_workout_darkgray}
              title={entry.title}
              subtitle={entry.description}
              action="nextScreen"
              testID={`${entry.title} workout goal detail item`}
              onItemClicked={() => onSelectLine(entry)}
            />
          ))}
        </View>
      </SettingsList>
    );
  }
}
