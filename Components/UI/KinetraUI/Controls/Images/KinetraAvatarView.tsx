/*
 * Draws a round picture, with an optional round badge half its size at the top right. The props
 * offer several sources for the picture, and `getPicture` settles on one by a fixed order, so a
 * caller can pass them all.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { avatars, getAvatarIcon } from "./avatarIcon";

export type KinetraAvatarViewProps = {
  size?: number;
  /** The user's own picture. If it is absent, the first of the next three that is set gives the picture. */
  iconSource?: ImageSourcePropType;
  iconIndex?: number;
  opaqueId?: string;
  colorIndex?: number;
  statusIcon?: "plus";
  statusIconSource?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
};

/**
 * `colorIndex` is a place in this list, so a new order changes the colours shown. The first entry
 * also serves when no other source gives a picture.
 */
const profileColors = [
  pictures.ic_profile_SG,
  pictures.ic_profile_BL,
  pictures.ic_profile_YW,
  pictures.ic_profile_PP,
  pictures.ic_profile_GR,
];

const statusIcons = { plus: pictures.ic_plus };

/**
 * Rounds down to whole numbers: a size of 45 gives a side of 45 and a radius of 22, and its badge
 * of 22.5 a side of 22 and a radius of 11.
 */
const round = (size: number) => ({
  width: Math.floor(size),
  height: Math.floor(size),
  borderRadius: Math.floor(size / 2),
});

/**
 * An absent index becomes -1, where an array has no element, so it falls through just like one
 * past the end. With three avatars, an `iconIndex` of 3 leaves the choice to `opaqueId`.
 */
function getPicture({ iconSource, iconIndex = -1, opaqueId, colorIndex = -1 }: KinetraAvatarViewProps) {
  if (iconSource) return iconSource;
  const avatar = avatars[iconIndex];
  if (avatar) return avatar;
  return opaqueId ? getAvatarIcon(opaqueId) : (profileColors[colorIndex] ?? profileColors[0]);
}

export class KinetraAvatarView extends PureComponent<KinetraAvatarViewProps> {
  override render() {
    const { size = 80, statusIcon, statusIconSource, style } = this.props;
    const status = statusIconSource ?? (statusIcon && statusIcons[statusIcon]);
    return (
      <View style={[{ width: Math.floor(size), height: Math.floor(size) }, style]}>
        <Image source={getPicture(this.props)} style={round(size)} />
        {status && (
          <View style={[styles.status, round(size / 2)]}>
            <Image source={status} style={statusIconSource ? styles.picture : styles.icon} />
          </View>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  status: {
    position: "absolute",
    top: 0,
    right: 0,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    backgroundColor: Theme.colors.highlight,
    boxShadow: "0 0 0 2px #ffffff",
  },
  picture: { width: "100%", height: "100%" },
  icon: { width: "50%", height: "50%" },
});
