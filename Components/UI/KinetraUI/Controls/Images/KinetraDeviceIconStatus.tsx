/*
 * Lays a badge over the stacked pictures of a device. The badge is placed absolutely, so the view
 * keeps its size when an update comes or goes.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { spoken } from "../spoken";
import { KinetraCompositeImage } from "./KinetraCompositeImage";

export type KinetraDeviceIconStatusProps = {
  deviceImages?: ImageSourcePropType[];
  firmwareUpdateAvailable?: boolean;
  /**
   * Also the name of the style that places the badge, so a new mode needs a style of the same
   * name.
   */
  firmwareUpdateIconMode?: "left" | "center";
  style?: StyleProp<ViewStyle>;
};

/** A picture of a device, followed by a badge if there is new software for it. */
export class KinetraDeviceIconStatus extends PureComponent<KinetraDeviceIconStatusProps> {
  override render() {
    const { deviceImages, firmwareUpdateAvailable, firmwareUpdateIconMode = "left", style } = this.props;
    return (
      <View style={style}>
        <KinetraCompositeImage images={deviceImages} />
        {firmwareUpdateAvailable && (
          <Image
            role="img"
            aria-label={spoken.newFirmware}
            source={pictures.il_present}
            style={[styles.badge, styles[firmwareUpdateIconMode]]}
          />
        )}
      </View>
    );
  }
}

/**
 * `left` is a fixed distance, while `center` follows the width: in a view 100 wide the badge
 * begins at 33.
 */
const styles = StyleSheet.create({
  badge: { position: "absolute" },
  left: { left: 76, top: 0 },
  center: { left: "33%", top: 12 },
});
