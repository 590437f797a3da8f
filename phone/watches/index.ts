import { newDaemonModule } from "./newDaemonModule";

/** The daemon for the app's watches. The second one is for developers, and has its own watches. */
export const KinetraDaemon = newDaemonModule("KinetraDaemon");
export const KinetraMockDaemon = newDaemonModule("MockDaemon");
