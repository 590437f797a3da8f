/*
 * Stacks pictures on top of each other, all centred. The bottom one takes part in the layout and
 * gives the stack its size unless `style` does; the others lie over it and do not affect the size.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";

export type KinetraCompositeImageProps = {
  /** The bottom one comes first. */
  images?: ImageSourcePropType[];
  style?: StyleProp<ViewStyle>;
};

export class KinetraCompositeImage extends PureComponent<KinetraCompositeImageProps> {
  override render() {
    const { images = [], style } = this.props;
    // An empty list leaves `bottom` undefined and `layers` empty, so just the empty stack is
    // drawn.
    const [bottom, ...layers] = images;
    return (
      <View style={[styles.stack, style]}>
        {bottom && <Image source={bottom} resizeMode="contain" />}
        {layers.map((source, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a layer is known by its place
          <View key={index} style={[StyleSheet.absoluteFill, styles.stack]}>
            <Image source={source} resizeMode="contain" />
          </View>
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({ stack: { alignItems: "center", justifyContent: "center" } });
