/*
 * Stores entries in a map under the identifier each one reports. A second registration under the
 * same identifier and the removal of an unknown one are errors, so replacing an entry takes an
 * unregister followed by a register.
 */
import { Log } from "../Native/Log";

interface Identified {
  getIdentifier(): string;
}

/** Keeps components of one kind under their identifiers, in registration order. */
export class Registry<T extends Identified> {
  private readonly entries = new Map<string, T>();

  /** `kind` names the registry in messages: "Component", "Feature" or "Connector". */
  constructor(private readonly kind: string) {}

  register(entry: T) {
    const id = entry.getIdentifier();
    if (this.entries.has(id))
      throw new Error(
        `AppImpl - register${this.kind}(): ${this.kind} with ${id} already set. Unregister it first.`,
      );
    this.entries.set(id, entry);
    if (Log.D) Log.d("AppImpl", `Registered ${this.kind.toLowerCase()} with identifier: ${id}`);
  }

  unregister(id: string) {
    // `delete` returns false when nothing was stored under the id, so one call removes and checks.
    if (!this.entries.delete(id))
      throw new Error(`AppImpl - unregister${this.kind}(): ${this.kind} with ${id} not registered.`);
    if (Log.D) Log.d("AppImpl", `Unregistered ${this.kind.toLowerCase()} with identifier: ${id}`);
  }

  has(id: string) {
    return this.entries.has(id);
  }

  get(id: string): T | undefined {
    return this.entries.get(id);
  }

  /**
   * Copies the values, so a caller can register or unregister while looping over the result.
   */
  all(): T[] {
    return [...this.entries.values()];
  }
}
