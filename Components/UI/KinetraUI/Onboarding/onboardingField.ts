/*
 * Holds one style: 16 of space above, 32 at either side.
 */
import type { ViewStyle } from "react-native";

export const onboardingField: ViewStyle = { marginTop: 16, marginHorizontal: 32 };
