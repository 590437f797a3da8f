/*
 * Shows a profile over a blurred, darkened copy of the avatar, with a list of activities that
 * scrolls beneath a header. The list reports its offset to the header through a ref, so scrolling
 * changes the header's state and not the props of this view. Rows turn feed documents into cards
 * with the function from the props.
 */
import type { FeedDocument } from "@framework";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraBackButton } from "@ui/Controls/Buttons/KinetraBackButton";
import { getAvatarIcon } from "@ui/Controls/Images/avatarIcon";
import { KinetraInProgressOverlay } from "@ui/Controls/Loaders/KinetraInProgressOverlay";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import {
  FlatList,
  Image,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from "react-native";
import { KinetraSocialProfileViewActivity } from "./KinetraSocialProfileViewActivity";
import { ProfileHeader } from "./ProfileHeader";

/**
 * Nearly all are optional because the presenters fill different parts: the user's own profile has
 * a number of activities, another user's has a relationship button and a feed. A missing text
 * leaves its part of the header out or empty.
 */
export type KinetraSocialProfileProps = {
  fullname?: string;
  location?: string;
  opaqueId?: string;
  numberOfFriends?: string;
  friendsText?: string;
  numberOfActivities?: string;
  activitiesText?: string;
  relationshipText?: string;
  onPressRelationship?(): void;
  onPressFriends?(): void;
  onBack(): void;
  isInProgress?: boolean;
  activityFeed?: FeedDocument[];
  createCardViewForDocument?(document: FeedDocument): PresenterAndView | undefined;
};

/**
 * The id must differ between documents, since the list uses it to tell rows apart.
 */
const rowKey = ({ data }: FeedDocument) => String((data as { id?: unknown }).id);

export class KinetraSocialProfileView extends PureComponent<KinetraSocialProfileProps> {
  private readonly header = createRef<ProfileHeader>();

  /**
   * The header may not be mounted, in which case the offset is ignored.
   */
  private readonly followList = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    this.header.current?.follow(nativeEvent.contentOffset.y);

  private readonly renderRow = ({ item }: { item: FeedDocument }) => (
    <KinetraSocialProfileViewActivity
      document={item}
      createCardViewForDocument={this.props.createCardViewForDocument}
    />
  );

  override render() {
    // What is not taken out here goes on to the header, whose props exclude onBack.
    const { onBack, isInProgress, activityFeed, ...header } = this.props;
    // The list starts with an empty block that keeps the first card clear of the header. At a text
    // scale of 1 it is 68 + 100 = 168 high, and it grows with the text.
    this.componentWillRender();
    return (
      <View style={styles.screen}>
        <KinetraBackButton useDarkTheme onPress={onBack} style={Theme.styles.topLeft} />
        <ProfileHeader {...header} ref={this.header} />
        <Image
          source={getAvatarIcon(header.opaqueId ?? "")}
          blurRadius={25}
          resizeMode="cover"
          style={styles.background}
        />
        <View style={styles.dim} />
        <FlatList
          data={activityFeed ?? []}
          keyExtractor={rowKey}
          renderItem={this.renderRow}
          initialNumToRender={3}
          onScroll={this.followList}
          scrollEventThrottle={1}
          ListHeaderComponent={<View style={{ height: 68 + 100 * Theme.textScale() }} />}
          style={styles.list}
        />
        {isInProgress && <KinetraInProgressOverlay />}
      </View>
    );
  }
}

/**
 * At a scale of 1.3 the background reaches 15% of the screen's size beyond each edge, and
 * `overflow` cuts that off.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: "hidden", backgroundColor: "#000000" },
  /** Larger than the screen, because its edges fade. */
  background: { position: "absolute", width: "100%", height: "100%", transform: [{ scale: 1.3 }] },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: "rgba(0, 0, 0, 0.6)" },
  list: { marginTop: 72 },
});
