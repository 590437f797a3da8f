/*
 * Draws a page with just a header that bears the route's own name, and hides the phone's splash
 * screen once mounted. Back is offered only if the navigator can go back.
 */
import { useNavigation, useRoute } from "@react-navigation/native";
import { Theme } from "@ui/Theme/Theme";
import { useEffect } from "react";
import { View } from "react-native";
import { splashScreen } from "#phone/splash";
import { KinetraHeader } from "../Controls/Labels/KinetraHeader";

/** Shown for screens that do not exist yet. */
export function UnfinishedView() {
  const navigation = useNavigation();
  useEffect(() => splashScreen.hide(), []);
  return (
    <View style={Theme.styles.page}>
      <KinetraHeader
        title={useRoute().name}
        onBack={navigation.canGoBack() ? () => navigation.goBack() : undefined}
      />
    </View>
  );
}
