/*
 * Lists people in the given order and reports a press with the row's index and opaque id.
 */
import { FlatList } from "react-native";
import { KinetraSocialListItem } from "./KinetraSocialListItem";

export type Person = { nickname?: string; location: string; opaqueId: string };

type Props = { people: Person[]; onSelected(index: number, opaqueId: string): void };

/**
 * Index keys stay unique even if a person occurs twice. "handled" lets a row receive the first tap
 * while the keyboard is open.
 */
export const PeopleList = ({ people, onSelected }: Props) => (
  <FlatList
    data={people}
    keyExtractor={(_, index) => String(index)}
    keyboardShouldPersistTaps="handled"
    renderItem={({ item: { nickname, location, opaqueId }, index }) => (
      <KinetraSocialListItem
        title={nickname}
        subtitle={location}
        opaqueId={opaqueId}
        onPress={() => onSelected(index, opaqueId)}
      />
    )}
  />
);
