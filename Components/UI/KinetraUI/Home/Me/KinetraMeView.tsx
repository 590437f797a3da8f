/*
 * Draws a header above a single row that signs out. Texts and behaviour come in through the props,
 * and the view has no state.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraListItem } from "@ui/Controls/Lists/KinetraListItem";
import { StyleSheet, View } from "react-native";

/**
 * onSignOut is handed to the row as it is, so it must work without its object.
 */
export type KinetraMeProps = { title: string; signOutLabel: string; onSignOut(): void };

export class KinetraMeView extends PureComponent<KinetraMeProps> {
  override render() {
    const { title, signOutLabel, onSignOut } = this.props;
    this.componentWillRender();
    return (
      <View style={styles.page}>
        <KinetraHeader title={title} />
        <KinetraListItem title={signOutLabel} action="click" testID="Sign out" onItemClicked={onSignOut} />
      </View>
    );
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: "#ffffff" } });
