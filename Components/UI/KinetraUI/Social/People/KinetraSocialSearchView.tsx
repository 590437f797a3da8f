/*
 * Shows a header, a search box, an optional status line, an optional picture with an introduction,
 * and the list of people. Typed text goes out through onChangeText, and what comes back is a new
 * set of props. The view decides nothing itself: flags in the props switch the spinner, the status
 * and the introduction on or off.
 */
import { icon } from "@framework";
import search from "@phosphor-icons/core/regular/magnifying-glass.svg?raw";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraInput } from "@ui/Controls/Inputs/KinetraInput";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import { graphic_findfriends } from "../findFriendsPicture";
import { PeopleList, type Person } from "./PeopleList";

/**
 * Made once when the module loads and shared by all renders.
 */
const ic_search_gray = icon(search, Theme.colors.common.quietText);

/**
 * `results` holds whichever people are to be listed, friends or found users; the view does not
 * tell them apart. An index passed to onUserSelected refers to this array.
 */
export type KinetraSocialSearchProps = {
  title: string;
  placeHolderText: string;
  findFriendsText: string;
  isSearching: boolean;
  showSearchStatus: boolean;
  statusText: string;
  /** True if the user has no friends yet and is not searching. */
  isShowEmptyView: boolean;
  results: Person[];
  onChangeText(text: string): void;
  onUserSelected(index: number, opaqueId: string): void;
  onBack(): void;
};

export class KinetraSocialSearchView extends PureComponent<KinetraSocialSearchProps> {
  override render() {
    // The input gets no value from the props, so it keeps the typed text itself and a new render
    // does not overwrite it. The polite live region lets a screen reader announce a new status
    // without interrupting. The list is rendered even beside the introduction.
    const { title, onBack, placeHolderText, onChangeText, isSearching, showSearchStatus } = this.props;
    const { isShowEmptyView, findFriendsText, results, onUserSelected } = this.props;
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title={title} onBack={onBack} />
        <View style={styles.box}>
          <Image source={ic_search_gray} style={styles.icon} />
          <KinetraInput
            placeholder={placeHolderText}
            returnKeyType="search"
            onChangeText={onChangeText}
            style={styles.field}
          />
          {isSearching && <KinetraPulsatingSpinner size="small" style={styles.icon} />}
        </View>
        {showSearchStatus && (
          <KinetraLabel aria-live="polite" look="note" style={styles.status}>
            {this.props.statusText}
          </KinetraLabel>
        )}
        {isShowEmptyView && (
          <View style={styles.empty}>
            <Image source={graphic_findfriends} style={styles.picture} />
            <KinetraLabel look="largeBody" style={styles.introduction}>
              {findFriendsText}
            </KinetraLabel>
          </View>
        )}
        <PeopleList people={results} onSelected={onUserSelected} />
      </View>
    );
  }
}

/**
 * `field` takes the width that the icons leave, so it shrinks when the spinner appears at its
 * right. The spinner shares the 24 by 24 `icon` style with the magnifying glass.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    margin: 16,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.colors.common.border,
  },
  icon: { width: 24, height: 24 },
  field: { flex: 1, color: Theme.colors.common.text },
  status: { marginHorizontal: 16, marginBottom: 8 },
  empty: { alignItems: "center", marginTop: 84, marginHorizontal: 32 },
  picture: { width: 240, height: 160 },
  introduction: { marginTop: 16, textAlign: "center" },
});
