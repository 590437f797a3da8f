import { ActivityIndicator, type StyleProp, type ViewStyle } from "react-native";

type Props = { color?: string; style?: StyleProp<ViewStyle> };

export const KinetraLoader = ({ color = "#7aa920", style }: Props) => (
  <ActivityIndicator animating size="large" color={color} style={style} />
);
