/*
 * Draws the avatar, name, place, relationship button and counters of a profile. The position and
 * the opacities come from headerAt(), which turns a scroll offset into the whole state; the owner
 * calls follow() with each offset, and render() reads the result. Parts that have faded out
 * completely are not rendered, and buttons that have begun to fade no longer react.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraAvatarView } from "@ui/Controls/Images/KinetraAvatarView";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import { headerAt } from "./headerAt";
import type { KinetraSocialProfileProps } from "./KinetraSocialProfileView";

type Props = Omit<KinetraSocialProfileProps, "onBack">;

/** Lies over the list of activities. When the list is scrolled, it moves up until only the name is left. */
export class ProfileHeader extends PureComponent<Props, ReturnType<typeof headerAt>> {
  /**
   * Offset 0 is the list at rest, so the header starts in its unscrolled form.
   */
  override state = headerAt(0);

  /**
   * Called through a ref while the list scrolls. It depends on nothing but the offset, so skipped
   * or repeated scroll events do no harm.
   */
  follow(offset: number) {
    this.setState(headerAt(offset));
  }

  /**
   * A counter without a noun is left out, which is how a profile hides a number it doesn't have.
   * Without `onPress` the texts are plain and can't be pressed.
   */
  private renderCounter(count?: string, noun?: string, onPress?: () => void) {
    if (!noun) return null;
    const texts = (
      <>
        <KinetraLabel style={styles.count}>{count}</KinetraLabel>
        <KinetraLabel look="caption" style={styles.noun}>
          {noun}
        </KinetraLabel>
      </>
    );
    if (!onPress) return <View style={styles.counter}>{texts}</View>;
    // The label joins both texts, such as "12 friends", so that they are read as one. The button
    // is disabled as soon as the fading starts, for example at an opacity of 0.9.
    return (
      <KinetraButton
        highlight="opacity"
        aria-label={`${count} ${noun}`}
        disabled={this.state.avatarOpacity < 1}
        onPress={onPress}
        style={styles.counter}
      >
        {texts}
      </KinetraButton>
    );
  }

  override render() {
    const { fullname, location, opaqueId, relationshipText, onPressRelationship, onPressFriends } =
      this.props;
    const { numberOfFriends, friendsText, numberOfActivities, activitiesText } = this.props;
    // The avatar's box remains when the avatar itself is gone. Its fixed height keeps the name at
    // the same distance from the header's top, so the name doesn't jump. The relationship button
    // has an opacity of its own and can fade at a different offset from the avatar and the
    // counters.
    const { headerTop, avatarOpacity, relationshipButtonOpacity } = this.state;
    return (
      <View style={[styles.header, { top: headerTop }]}>
        <View style={[styles.avatar, { opacity: avatarOpacity }]}>
          {avatarOpacity > 0 && <KinetraAvatarView size={64} opaqueId={opaqueId} />}
        </View>
        <KinetraLabel role="heading" numberOfLines={1} look="heading" style={styles.name}>
          {fullname}
        </KinetraLabel>
        <KinetraLabel numberOfLines={1} look="caption" style={styles.location}>
          {location}
        </KinetraLabel>
        {relationshipText !== undefined && relationshipButtonOpacity > 0 && (
          <View style={{ opacity: relationshipButtonOpacity }}>
            <KinetraButton
              fontSize={12}
              disabled={relationshipButtonOpacity < 1}
              onPress={onPressRelationship}
              style={Theme.styles.buttonTextDark}
            >
              <KinetraLabel look="strong" style={styles.relationship}>
                {relationshipText}
              </KinetraLabel>
            </KinetraButton>
          </View>
        )}
        {avatarOpacity > 0 && (
          <View style={[styles.counters, { opacity: avatarOpacity }]}>
            {this.renderCounter(numberOfFriends, friendsText, onPressFriends)}
            {this.renderCounter(numberOfActivities, activitiesText)}
          </View>
        )}
      </View>
    );
  }
}

const fonts = KinetraFonts.getDefault();

/**
 * The header covers part of the list, so "box-none" lets touches between its children through, and
 * the avatar, name and place ignore touches altogether. Only the buttons catch them, and a drag
 * that starts on the name can still scroll the list. The minimum height of `location` keeps the
 * parts below in place while the text is missing.
 */
const styles = StyleSheet.create({
  header: {
    position: "absolute",
    zIndex: 1,
    left: 0,
    right: 0,
    alignItems: "center",
    pointerEvents: "box-none",
  },
  avatar: { height: 64, marginTop: 24, pointerEvents: "none" },
  name: {
    alignSelf: "stretch",
    marginTop: 8,
    marginHorizontal: 64,
    lineHeight: 20,
    textAlign: "center",
    color: Theme.colors.dark.text,
    pointerEvents: "none",
  },
  location: {
    alignSelf: "stretch",
    minHeight: 16,
    marginHorizontal: 64,
    marginBottom: 8,
    lineHeight: 16,
    textAlign: "center",
    color: Theme.colors.dark.text,
    pointerEvents: "none",
  },
  relationship: { color: Theme.colors.dark.text },
  counters: { flexDirection: "row", gap: 32, marginTop: 8, pointerEvents: "box-none" },
  counter: { minWidth: 72, alignItems: "center" },
  count: { fontFamily: fonts.bold, fontSize: 16, lineHeight: 20, color: Theme.colors.dark.text },
  noun: { lineHeight: 14, color: Theme.colors.dark.text },
});
