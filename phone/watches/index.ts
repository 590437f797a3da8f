import { newDaemonModule } from "./newDaemonModule";

/** The daemon behind the app's watches, and its twin for developers: two worlds of the same kind. */
export const KinetraDaemon = newDaemonModule("KinetraDaemon");
export const KinetraMockDaemon = newDaemonModule("MockDaemon");
