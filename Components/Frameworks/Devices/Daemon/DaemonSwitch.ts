/*
 * Hands out the selected daemon once its initialisation and the onReady call are over. Selecting
 * the other daemon affects later calls of obtain(), not promises already given out.
 */
import type { Daemon } from "./Daemon";

type Parts = { daemon: Daemon; mockDaemon: Daemon; useMock: boolean; onReady: (daemon: Daemon) => void };

/** Keeps one of two daemons in use, and makes each ready once, when it is first needed. */
export class DaemonSwitch {
  private readonly ready = new Map<Daemon, Promise<Daemon>>();
  private selected: Daemon;

  constructor(private readonly parts: Parts) {
    this.selected = parts.useMock ? parts.mockDaemon : parts.daemon;
  }

  select(useMock: boolean) {
    this.selected = useMock ? this.parts.mockDaemon : this.parts.daemon;
  }

  obtain(): Promise<Daemon> {
    const known = this.ready.get(this.selected);
    if (known) return known;
    const starting = this.makeReady(this.selected);
    // The promise is stored, not the finished daemon, so callers arriving during initialisation
    // share one run.
    this.ready.set(this.selected, starting);
    return starting;
  }

  private async makeReady(daemon: Daemon) {
    await daemon.initialise();
    this.parts.onReady(daemon);
    return daemon;
  }
}
