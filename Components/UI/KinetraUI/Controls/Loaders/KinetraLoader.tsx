import { ActivityIndicator, type StyleProp, type ViewStyle } from "react-native";
import { spoken } from "../spoken";

type Props = {
  color?: string;
  style?: StyleProp<ViewStyle>;
  /** Read out by screen readers: what the user is waiting for. */
  "aria-label"?: string;
};

export const KinetraLoader = ({ color = "#7aa920", ...props }: Props) => (
  <ActivityIndicator animating size="large" color={color} aria-label={spoken.progress} {...props} />
);
