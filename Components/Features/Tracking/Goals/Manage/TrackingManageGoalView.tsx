/*
 * Draws the goals as a scrolling list under a header with a back button. Everything shown comes
 * from the presenter's props; the view only decides which rows to leave out.
 */
import type { Picture } from "@framework";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import { Theme } from "@ui/Theme/Theme";
import { ScrollView, View } from "react-native";

/** Without a `title` the row stays empty. */
export type ManageGoalRow = {
  id: string;
  icon?: Picture;
  title?: string;
  subtitle?: string;
  /**
   * Missing on rows that have only an id.
   */
  onPress?(): void;
};

export type TrackingManageGoalProps = { title: string; rows: ManageGoalRow[]; onBack(): void };

/**
 * The id of a row serves as its testID and not as its key, since it changes when a goal is set.
 * Rows without a title are skipped inside the map, so they still take up an index.
 */
export const TrackingManageGoalView = ({ title, rows, onBack }: TrackingManageGoalProps) => (
  <View style={Theme.styles.page}>
    <KinetraHeader title={title} onBack={onBack} testID="TrackingManageGoalViewBackButton" />
    <ScrollView>
      {rows.map(
        ({ id, title, onPress, ...item }, index) =>
          title && (
            <KinetraListItem
              // biome-ignore lint/suspicious/noArrayIndexKey: keeps the focus when an invitation becomes a goal
              key={index}
              {...item}
              title={title}
              action="nextScreen"
              onItemClicked={onPress}
              testID={id}
            />
          ),
      )}
    </ScrollView>
  </View>
);
