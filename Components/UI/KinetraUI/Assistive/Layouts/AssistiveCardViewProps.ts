import type { StyleProp, ViewStyle } from "react-native";
import type { AssistiveCardProps } from "../AssistiveCardPresenter";

/** `style` is given by the list and places the card. */
export type AssistiveCardViewProps = AssistiveCardProps & { style?: StyleProp<ViewStyle> };
