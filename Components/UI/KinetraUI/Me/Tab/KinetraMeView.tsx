/*
 * Lays out the Me screen as one scrolling page: avatar and name on top, then the devices, then the
 * menu. It extends the props of KinetraDevicesView and passes that part straight through. The view
 * holds no state, and presses leave through the callbacks in the props.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraAvatarView } from "@ui/Controls/Images/KinetraAvatarView";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraListItem, type KinetraListItemProps } from "@ui/Controls/Lists/KinetraListItem";
import { Theme } from "@ui/Theme/Theme";
import { ScrollView, StyleSheet, View } from "react-native";
import { type KinetraDevicesProps, KinetraDevicesView } from "./KinetraDevicesView";

export type KinetraMeProps = KinetraDevicesProps & {
  fullName: string;
  opaqueId: string;
  profileColorIndex: number;
  /**
   * When left out, the same header is drawn in a plain view that doesn't react to presses.
   */
  onPressProfile?(): void;
  /**
   * The action is excluded because the view sets nextScreen on each row. The testID is also the
   * React key, so it must differ from row to row.
   */
  menu: Omit<KinetraListItemProps, "action">[];
};

export class KinetraMeView extends PureComponent<KinetraMeProps> {
  override render() {
    // The rest object goes to KinetraDevicesView as it is, so a prop meant for this view alone has
    // to be taken out by name here.
    const { fullName, opaqueId, profileColorIndex, onPressProfile, menu, ...devices } = this.props;
    // Built once and placed in whichever wrapper applies, so both variants show the same content.
    const header = (
      <>
        <KinetraAvatarView size={80} colorIndex={profileColorIndex} opaqueId={opaqueId} />
        <KinetraLabel role="heading" look="heading" testID="FullName" style={styles.name}>
          {fullName}
        </KinetraLabel>
      </>
    );
    this.componentWillRender();
    // The bottom padding and the indicator insets both equal the height of the tab bar, so the
    // last menu row can be scrolled clear of it.
    return (
      <View {...testProps("Me")} style={Theme.styles.page}>
        <ScrollView
          contentContainerStyle={{ paddingBottom: Theme.tabBarHeight() }}
          scrollIndicatorInsets={{ bottom: Theme.tabBarHeight() }}
        >
          {onPressProfile ? (
            <KinetraButton highlight="opacity" hitSlop={0} onPress={onPressProfile} style={styles.header}>
              {header}
            </KinetraButton>
          ) : (
            <View style={styles.header}>{header}</View>
          )}
          <KinetraDevicesView {...devices} />
          {menu.map((row) => (
            <KinetraListItem key={row.testID} {...row} action="nextScreen" />
          ))}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  header: { alignItems: "center", paddingVertical: 24, paddingHorizontal: 16 },
  name: { marginTop: 12, textAlign: "center" },
});
