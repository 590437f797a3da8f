import type { AppImpl } from "@framework";
import { askForLocation, askForStorage } from "./bluetoothPermissions";

/** Asks for what a real device needs of the phone: once a run, one after another. */
export class PermissionPrompts {
  private stage: "unasked" | "asking" | "asked" = "unasked";

  constructor(private readonly app: AppImpl) {}

  isAsking() {
    return this.stage === "asking";
  }

  areAsked() {
    return this.stage === "asked";
  }

  async ask() {
    this.stage = "asking";
    await askForLocation(this.app);
    await askForStorage(this.app);
    this.stage = "asked";
  }
}
