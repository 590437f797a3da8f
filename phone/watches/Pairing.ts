/*
 * Walks a watch through pairing. `connect` begins an attempt and, unless the signed-in user
 * already owns the watch, shows a PIN on it; `pair` compares the given PIN with that attempt;
 * `takeOwnership` does without a PIN. All three finish in `accept`, which stores the new owner and
 * opens the connection. `connect` and `takeOwnership` give up without a callback if another
 * attempt has replaced theirs during the pause.
 */
import type { Connections } from "./connection/Connections";
import { type DaemonContext, wait } from "./DaemonContext";
import { hideFace, showFace } from "./face";
import { beginAnew, deviceInfoOf, type WatchRecord } from "./WatchRecord";

type PairingError = { isPinRequired: boolean; errorType: string };
type DeviceInfo = ReturnType<typeof deviceInfoOf>;
type OnDone = (info: DeviceInfo) => void;
type OnError = (error: PairingError) => void;

type Attempt = { id: string; pin: string };

/** How long a watch shows its PIN, in milliseconds. */
const PIN_TIME = 90_000;

/**
 * From 100000 to 999999, so there is no leading zero that a comparison as numbers would lose.
 */
const newPin = () => String(100_000 + Math.floor(Math.random() * 900_000));
const failed = (errorType: string): PairingError => ({ isPinRequired: false, errorType });

/** Pairs a watch: connects it, checks the PIN, and asks whether it may change its owner. */
export class Pairing {
  /**
   * Each `begin` puts a new object here; a method that kept the old one sees by comparing
   * references that it is outdated.
   */
  private attempt: Attempt | null = null;

  constructor(
    private readonly context: DaemonContext,
    private readonly connections: Connections,
  ) {}

  async connect(id: string, onConnected: OnDone, onError: OnError) {
    const attempt = this.begin(id);
    const trouble = this.context.troubleAt("connect");
    if (trouble === "silence") return;
    await this.context.pause(1500);
    if (this.attempt !== attempt) return;

    const watch = this.context.find(id);
    if (trouble || !watch || !this.context.isNear()) return onError(failed(trouble ?? "disconnectOnPairing"));
    if (watch.owner !== null && watch.owner === this.context.user()) return this.accept(watch, onConnected);
    // Not awaited: it runs until the PIN expires, while the caller hears at once that a PIN is
    // needed.
    this.showPin(watch, attempt);
    onError({ isPinRequired: true, errorType: "" });
  }

  async pair(id: string, pin: string | number, onPaired: OnDone, onError: OnError) {
    const trouble = this.context.troubleAt("pair");
    if (trouble === "silence") return;
    await this.context.pause(1500);
    const watch = this.context.find(id);
    if (!watch || !this.context.isNear()) return onError(failed("disconnectOnPairing"));
    if (this.attempt?.id !== id) return onError(failed("deviceNeedToPairAgain"));
    if (trouble) return onError(failed(trouble));
    // Compared as numbers, because the app's PIN pad gives a number.
    if (Number(pin) !== Number(this.attempt.pin)) return onError(failed("pinIsInvalid"));

    // From here the PIN is used up, even if the watch is refused below. After a wrong PIN the
    // attempt stays, so another try is possible until it expires.
    this.stop();
    if (watch.isUnsupported) return onError(failed("unsupportedDeviceDetected"));
    if (watch.owner && watch.owner !== this.context.user())
      return onError(failed("deviceIsLinkedWithAnotherAccount"));
    this.accept(watch, onPaired);
  }

  /** Without callbacks, the result is reported as a new device. */
  async takeOwnership(id: string, onDone?: OnDone, onError?: OnError) {
    const attempt = this.begin(id);
    const trouble = this.context.troubleAt("takeDeviceOwnership");
    if (trouble === "silence") return;
    await this.context.pause(2000);
    if (this.attempt !== attempt) return;
    const watch = this.context.find(id);
    if (trouble || !watch || !this.context.isNear()) return onError?.(failed(trouble ?? "pairingTimeout"));
    const report: OnDone = (deviceInfo) =>
      this.context.tell("DeviceInitialised", { deviceId: deviceInfo.id, deviceInfo });
    this.accept(watch, onDone ?? report);
  }

  /** Cancels the pairing at whatever step it is. */
  stop() {
    if (this.attempt) hideFace(this.attempt.id);
    this.attempt = null;
  }

  private begin(id: string) {
    this.stop();
    this.attempt = { id, pin: newPin() };
    return this.attempt;
  }

  private async showPin(watch: WatchRecord, attempt: Attempt) {
    showFace(watch, attempt.pin);
    await wait(PIN_TIME);
    // A later attempt has its own PIN and time, so an old timer must not end it.
    if (this.attempt === attempt) this.stop();
  }

  private accept(watch: WatchRecord, onDone: OnDone) {
    this.stop();
    const user = this.context.user();
    if (!user) return;
    watch.owner = user;
    // An activity recorded for this same user stays on the watch and can still be uploaded.
    if (watch.recordedFor !== user) beginAnew(watch);
    this.context.save();
    onDone(deviceInfoOf(watch));
    void this.connections.connect(watch);
  }
}
