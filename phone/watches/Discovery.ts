import { phone } from "../controls";
import { isGranted } from "../permissions";
import type { DaemonContext } from "./DaemonContext";

/** Simulates unsteady signals: how long after the last step (in milliseconds) which watches can be heard. */
const HEARD: [after: number, hears: (index: number) => boolean][] = [
  [1200, (index) => index === 0],
  [1300, (index) => index < 2],
  [1800, () => true],
  [4000, (index) => index !== 1],
  [3000, () => true],
];

/** Android requires the location permission to search for devices. The developers' daemon does not need it. */
const mayListen = (daemon: string) =>
  phone.state.platform === "ios" || daemon === "MockDaemon" || isGranted("ACCESS_COARSE_LOCATION");

/** Searches for watches that can be paired. */
export class Discovery {
  private search: symbol | null = null;

  constructor(private readonly context: DaemonContext) {}

  async start(typeId: string) {
    const search = Symbol(typeId);
    this.search = search;
    for (const [after, hears] of HEARD) {
      await this.context.pause(after);
      if (this.search !== search) return;
      const watches = this.context.watchesToPair(typeId).filter((_, index) => hears(index));
      const isQuiet =
        !this.context.isNear() || !mayListen(this.context.name) || this.context.troubleAt("discover");
      if (watches.length === 0 || isQuiet) continue;
      const devices = watches.map(({ id, name, pairingMechanism }) => ({ id, name, pairingMechanism }));
      this.context.tell("DeviceDiscoveredEvent", { devices });
    }
  }

  stop() {
    this.search = null;
  }
}
