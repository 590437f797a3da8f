import { useEffect, useState } from "react";
import { InteractionManager } from "react-native";

/** True once running interactions are over, so that drawing holds up no change of screens. */
export function useAfterInteractions() {
  const [areOver, setAreOver] = useState(false);
  useEffect(() => {
    const wait = InteractionManager.runAfterInteractions(() => setAreOver(true));
    return () => wait.cancel();
  }, []);
  return areOver;
}
