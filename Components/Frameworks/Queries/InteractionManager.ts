/*
 * Passes on React Native's tracking of interactions as a component of the app. Work waits until
 * the open handles are cleared, and an error in it rejects the returned promise.
 */
import { InteractionManager as PhoneInteractions } from "react-native";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";

/** Delays heavy work until no animation, touch or screen transition is running. */
export class InteractionManager extends BaseComponent {
  async runAfterInteractions<T>(work: () => T | Promise<T>): Promise<T> {
    await PhoneInteractions.runAfterInteractions();
    return work();
  }

  /**
   * Each handle must be given to `clearInteractionHandle`, or waiting work stays held back.
   */
  createInteractionHandle(): number {
    return PhoneInteractions.createInteractionHandle();
  }

  clearInteractionHandle(handle: number) {
    PhoneInteractions.clearInteractionHandle(handle);
  }
}

export const newInteractionManager = ({ app }: Pick<ComponentParts, "app">) =>
  new InteractionManager({ app, identifier: "interactionmanager" });
