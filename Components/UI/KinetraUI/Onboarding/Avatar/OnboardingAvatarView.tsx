/*
 * Draws the onboarding page on which a profile picture can be chosen. The current avatar lies over
 * a banner as wide as the screen, and two options with icons stand below them. Banner and avatar
 * grow with the width of the screen, while the options keep fixed sizes. Title, button and going
 * back are left to the surrounding onboarding view.
 */
import { icon, type Picture } from "@framework";
import camera from "@phosphor-icons/core/assets/regular/camera.svg?raw";
import images from "@phosphor-icons/core/assets/regular/images.svg?raw";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraAvatarView } from "@ui/Controls/Images/KinetraAvatarView";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraOnboardingView } from "@ui/Controls/Tutorials/KinetraOnboardingView";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import { onboardingPictures } from "../onboardingPictures";

export type OnboardingAvatarProps = {
  title: string;
  opaqueId: string;
  optionPhotoText: string;
  optionGalleryText: string;
  nextText: string;
  onNext(): void;
  onBack(): void;
};

/**
 * Both icons are made once, when the module loads, and take the text colour of the theme at that
 * moment.
 */
const ic_camera_darkgray = icon(camera, Theme.colors.common.text);
const ic_images = icon(images, Theme.colors.common.text);

/**
 * The visible text doubles as the accessibility label, since the picture has no description of its
 * own.
 */
const Option = ({ picture, text }: { picture: Picture; text: string }) => (
  <KinetraButton highlight="opacity" aria-label={text} style={styles.option}>
    <View style={styles.disc}>
      <Image source={picture} style={styles.icon} />
    </View>
    <KinetraLabel look="note" style={styles.optionText}>
      {text}
    </KinetraLabel>
  </KinetraButton>
);

export class OnboardingAvatarView extends PureComponent<OnboardingAvatarProps> {
  override render() {
    const { title, opaqueId, optionPhotoText, optionGalleryText, nextText, onNext, onBack } = this.props;
    // The sizes are meant for a screen 375 wide. On one 390 wide the scale is 1.04, which makes
    // the banner 124.8 high and the avatar 66.56 wide; its top, 29.12, is rounded up to 30.
    const scale = Theme.screenWidth() / 375;
    this.componentWillRender();
    return (
      <KinetraOnboardingView title={title} buttonLabel={nextText} onButtonPress={onNext} onBack={onBack}>
        <View style={styles.picture}>
          <Image
            source={onboardingPictures.graphic_uploadprofile}
            resizeMode="cover"
            style={{ width: Theme.screenWidth(), height: 120 * scale }}
          />
          <KinetraAvatarView
            size={64 * scale}
            opaqueId={opaqueId}
            style={[styles.avatar, { top: Math.ceil(28 * scale) }]}
          />
        </View>
        <View style={styles.options}>
          <Option picture={ic_camera_darkgray} text={optionPhotoText} />
          <Option picture={ic_images} text={optionGalleryText} />
        </View>
      </KinetraOnboardingView>
    );
  }
}

/**
 * The avatar is placed absolutely, so it overlaps the banner instead of moving below it. The disc
 * is a circle because its radius is half its side. In a row 375 wide, margins and gap leave 311
 * for two options, so both stop at their limit of 120 and are centred.
 */
const styles = StyleSheet.create({
  picture: { alignItems: "center" },
  avatar: { position: "absolute" },
  options: { flexDirection: "row", justifyContent: "center", gap: 32, marginTop: 32, marginHorizontal: 16 },
  option: { flex: 1, maxWidth: 120, alignItems: "center", gap: 8 },
  disc: {
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: Theme.colors.common.gray,
  },
  icon: { width: 24, height: 24 },
  optionText: { color: Theme.colors.common.text, textAlign: "center" },
});
