import { phone } from "../controls";
import { keptFacts } from "../keptFacts";
import { emitNativeEvent } from "../modules/events";
import type { WatchStep } from "./conditions";
import { fetchAccountId, type Session } from "./connection/webService";
import { ownerMark } from "./ownerMark";
import { NEXT_OWNER, startingWatches, type WatchRecord } from "./WatchRecord";

/** For delays that `actionDelay` must not change, such as those of people and networks. */
export const wait = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

const RECOGNITION_TIME = 5000;

const withMarkedOwner = (watch: WatchRecord): WatchRecord =>
  watch.owner?.includes("@") ? { ...watch, owner: ownerMark(watch.owner) } : watch;

/** Data and functions that the parts of a daemon share. */
export class DaemonContext {
  session: Session | null = null;
  areGolfWatchesEnabled = false;
  isWifiOnly: boolean;
  /** Milliseconds between two steps of a watch. Null for natural delays, below 0 for none. */
  actionDelay: number | null = null;
  private known?: WatchRecord[];
  /** Owner marks of accounts, by the marks of e-mail addresses that have been used to sign in. */
  private accounts: Record<string, string>;

  constructor(readonly name: string) {
    this.accounts = keptFacts.read(`${name}.accounts`, {});
    this.isWifiOnly = keptFacts.read(`${name}.wifiOnly`, false);
  }

  /** Read when first needed, which is after the app has opened. */
  private get watches() {
    this.known ??= keptFacts.read(`${this.name}.watches`, startingWatches()).map(withMarkedOwner);
    return this.known;
  }

  find(id: string) {
    return this.watches.find((watch) => watch.id === id);
  }

  add(watch: WatchRecord) {
    this.watches.push(watch);
    return watch;
  }

  /** The owner mark of the signed-in user. */
  user() {
    if (!this.session) return null;
    const address = ownerMark(this.session.loginId);
    return this.accounts[address] ?? address;
  }

  /** True if the user has been recognised since signing in, also before a restart. */
  knowsUser() {
    return this.session !== null && ownerMark(this.session.loginId) in this.accounts;
  }

  /** A watch stays with its account even if the e-mail address changes. */
  async recogniseUser(time = RECOGNITION_TIME) {
    const { session } = this;
    if (!session) return;
    const id = await Promise.race([fetchAccountId(session), wait(time)]);
    if (session !== this.session) return;
    const address = ownerMark(session.loginId);
    if (id) this.accounts[address] = ownerMark(id);
    for (const watch of this.watches) {
      if (watch.owner === NEXT_OWNER || watch.owner === address) watch.owner = this.user();
      if (watch.recordedFor === address) watch.recordedFor = this.user();
    }
    this.save();
  }

  /** Addresses can be guessed from their marks. The watches keep the mark of the account's id. */
  forgetUser() {
    this.session = null;
    this.accounts = {};
    this.save();
  }

  save() {
    keptFacts.write(`${this.name}.watches`, this.watches);
    keptFacts.write(`${this.name}.accounts`, this.accounts);
  }

  ownWatches() {
    const user = this.user();
    return this.watches.filter(({ owner }) => owner !== null && owner === user);
  }

  watchesToPair(typeId: string) {
    const own = this.ownWatches();
    const { watchesAround } = phone.state;
    return this.watches.filter(
      (watch) =>
        watch.typeId === typeId && !own.includes(watch) && (watchesAround?.includes(watch.id) ?? true),
    );
  }

  isNear() {
    return phone.state.bluetooth && phone.state.watches === "near";
  }

  mustWaitForWifi() {
    return this.isWifiOnly && phone.state.mobileData;
  }

  troubleAt(step: WatchStep) {
    return phone.state.watchTrouble[step];
  }

  pause(milliseconds: number) {
    return wait(this.actionDelay === null ? milliseconds : Math.max(0, this.actionDelay));
  }

  tell(event: string, payload?: unknown) {
    emitNativeEvent(this.name + event, payload);
  }

  tellOf(id: string, kind: string, payload?: unknown) {
    this.tell(`Device${kind}Event[${id}]`, payload);
  }
}
