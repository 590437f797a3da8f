import type { AppImpl } from "@framework";
import { askForLocation, askForStorage } from "./bluetoothPermissions";

/** Asks for the permissions that devices need: one after the other, and only once after each start. */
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
