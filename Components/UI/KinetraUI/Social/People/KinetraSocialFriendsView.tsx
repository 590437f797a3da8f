/*
 * Lays out a header above a list of people. It holds no state: the rows and the reactions to
 * presses come in through the props, and a press reports the row's index together with its opaque
 * id.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { Theme } from "@ui/Theme/Theme";
import { View } from "react-native";
import { PeopleList, type Person } from "./PeopleList";

export type KinetraSocialFriendsProps = {
  title: string;
  friends: Person[];
  onBack(): void;
  onFriendSelected(index: number, opaqueId: string): void;
};

export class KinetraSocialFriendsView extends PureComponent<KinetraSocialFriendsProps> {
  override render() {
    const { title, friends, onBack, onFriendSelected } = this.props;
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title={title} onBack={onBack} />
        <PeopleList people={friends} onSelected={onFriendSelected} />
      </View>
    );
  }
}
