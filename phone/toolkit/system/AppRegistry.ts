import type { ComponentType } from "react";
import { AppRegistry as WebRegistry } from "react-native-web";

/** The phone runs the app as soon as it knows the root component. */
export const AppRegistry = {
  registerComponent(name: string, getComponent: () => ComponentType) {
    WebRegistry.registerComponent(name, getComponent);
    WebRegistry.runApplication(name, { rootTag: document.getElementById("root") as Element });
  },
};
