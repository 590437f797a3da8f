/*
 * Gives a component its app and identifier, and a start that does nothing unless a subclass
 * overrides it.
 */
import type { AppImpl } from "./AppImpl";

export type ComponentParts = { app: AppImpl; identifier: string };

export class BaseComponent {
  private readonly app: AppImpl;
  private readonly identifier: string;

  constructor({ app, identifier }: ComponentParts) {
    this.app = app;
    this.identifier = identifier;
  }

  getApp() {
    return this.app;
  }

  getIdentifier() {
    return this.identifier;
  }

  start() {}
}
