import { InteractionManager as PhoneInteractions } from "react-native";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";

/** Holds heavy work back while an animation, a touch or a screen transition runs. */
export class InteractionManager extends BaseComponent {
  async runAfterInteractions<T>(work: () => T | Promise<T>): Promise<T> {
    await PhoneInteractions.runAfterInteractions();
    return work();
  }

  createInteractionHandle(): number {
    return PhoneInteractions.createInteractionHandle();
  }

  clearInteractionHandle(handle: number) {
    PhoneInteractions.clearInteractionHandle(handle);
  }
}

export const newInteractionManager = ({ app }: Pick<ComponentParts, "app">) =>
  new InteractionManager({ app, identifier: "interactionmanager" });
