/*
 * Turns the upgrade notices of the watch side into a state that screens can observe. `start` asks
 * the first connector for such notices; they come back through `upgradeEventReceived`, which
 * translates both words and publishes the result. The state does not return to idle, and a later
 * valid notice replaces the earlier one.
 */
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { taggedLog } from "../Native/Log";
import { newQueryable } from "../Queries/Queryable";

export type UpgradeType = { name: "app" | "device" | "platform"; required: "soon" | "now" };
export type KillSwitchState = { state: "idle" | "eventReceived"; upgradeType?: UpgradeType };

/**
 * A map, unlike a plain object, finds nothing under inherited names such as "constructor".
 */
const NAMES = new Map<string, UpgradeType["name"]>([
  ["info:app_upgrade", "app"],
  ["info:device_upgrade", "device"],
  ["info:platform_upgrade", "platform"],
]);

const REQUIREMENTS = new Map<string, UpgradeType["required"]>([
  ["UPDATE_SOON", "soon"],
  ["UPDATE_NOW", "now"],
]);

const { debug } = taggedLog("KillSwitchManagerImpl");

/** Publishes the upgrade that the watches' daemon has asked for: of the app, a device or the phone's system. */
export class KillSwitchManager extends BaseComponent {
  private readonly state = newQueryable<KillSwitchState>({ state: "idle" }, "KILL_SWITCH_MANAGER");

  override start() {
    const [watchConnector] = this.getApp().getConnectors();
    // Without any connector there is nobody to ask, and the state stays idle.
    void watchConnector?.initiateKillSwitch();
  }

  query() {
    return this.state.query();
  }

  upgradeEventReceived(name: string, required: string) {
    debug(`upgrade event: ${name}, ${required}`);
    const upgrade = { name: NAMES.get(name), required: REQUIREMENTS.get(required) };
    // One unknown word discards the notice and keeps the state as it was.
    if (upgrade.name && upgrade.required)
      this.state.setState({ state: "eventReceived", upgradeType: upgrade as UpgradeType });
    else debug("invalid or incomplete upgrade message received.");
  }
}

export const newKillSwitchManager = ({ app }: Pick<ComponentParts, "app">) =>
  new KillSwitchManager({ app, identifier: "killswitchmanager" });
