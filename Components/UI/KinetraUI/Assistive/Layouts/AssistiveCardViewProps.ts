import type { StyleProp, ViewStyle } from "react-native";
import type { AssistiveCardProps } from "../AssistiveCardPresenter";

/** With the place that the list gives to the card. */
export type AssistiveCardViewProps = AssistiveCardProps & { style?: StyleProp<ViewStyle> };
