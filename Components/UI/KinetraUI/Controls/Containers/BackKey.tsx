import { useEffect, useEffectEvent } from "react";
import { BackHandler } from "react-native";

/** While it is drawn, the back key does this, and does not reach the screen. */
export function BackKey({ onPress }: { onPress?(): void }) {
  const press = useEffectEvent(() => onPress?.());
  useEffect(() => {
    const backKey = BackHandler.addEventListener("hardwareBackPress", () => {
      press();
      return true;
    });
    return () => backKey.remove();
  }, []);
  return null;
}
