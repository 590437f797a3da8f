import { useEffect, useState } from "react";
import { InteractionManager } from "react-native";

/** False during a transition between screens: drawing a chart would make it jerk. */
export function useAfterInteractions() {
  const [areOver, setAreOver] = useState(false);
  useEffect(() => {
    const wait = InteractionManager.runAfterInteractions(() => setAreOver(true));
    return () => wait.cancel();
  }, []);
  return areOver;
}
