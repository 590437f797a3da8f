import type { ComponentType } from "react";
import { AppRegistry as WebRegistry } from "react-native-web";

/** Starts the app when its root component is registered. */
export const AppRegistry = {
  registerComponent(name: string, getComponent: () => ComponentType) {
    WebRegistry.registerComponent(name, getComponent);
    WebRegistry.runApplication(name, { rootTag: document.getElementById("root") as Element });
  },
};
