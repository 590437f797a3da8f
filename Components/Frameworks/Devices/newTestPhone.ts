/*
 * Sets up a simulated phone for connector tests. Each call loads new copies of the modules,
 * switches to fake timers, replaces `fetch` and hands a test app to the connectors. A test then
 * adds a connector, reads the states it reports and moves time on with `pass`. Nothing that waits
 * on a timer goes further until then.
 */
import { vi } from "vitest";
import type { UserRecord } from "../User/UserRecord";
import type { WebSession } from "../Web/WebSession";
import type { ConnectorState } from "./ConnectorState";
import type { DeviceType } from "./DeviceType";

type User = Pick<UserRecord, "loginId" | "authToken">;
const SIGNED_OUT: User = { loginId: null, authToken: null };

const load = async () => ({
  ...(await import("@phone/controls")),
  ...(await import("@phone/watches/face")),
  ...(await import(".")),
  ...(await import("../Queries/Queryable")),
  ...(await import("@tests/newTestApp")),
});

// The first time takes long on a busy machine, and here no test's time runs.
await load();

/** A connector on a phone that has just been switched on, with its simulated watches and a web service that answers. */
export async function newTestPhone() {
  // An earlier call leaves fake timers on, and loading needs real time, so the clock is faked
  // again only after `load`.
  vi.useRealTimers();
  // Without this, the import would return the cached modules together with what the last test left
  // in them.
  vi.resetModules();
  const loaded = await load();
  const { phone, shownPins, newConnector, KinetraDaemon, MockDaemon, TARVIK_DEVICE_TYPE } = loaded;
  const { newQueryable, newTestApp } = loaded;
  vi.useFakeTimers();

  const requests: { url: string; body?: string }[] = [];
  // Every address gets the same answer, so tests look at `requests` to see what was sent.
  vi.stubGlobal("fetch", async (url: string, { body }: RequestInit) => {
    requests.push({ url, body: body as string });
    return new Response(JSON.stringify({ "service:upload": "http://fitness/upload" }));
  });

  const user = newQueryable<User>(SIGNED_OUT, "user");
  const configuration: ReturnType<WebSession["getWebConfig"]> = {
    userAgent: "fna1.0.0-1",
    clientIdentifier: "client",
    serverConfig: { mode: "test", url: "http://fitness" },
    configURL: "http://fitness/config",
  };
  const upgradeEventReceived = vi.fn();
  const app = newTestApp({
    getUserManager: () => user,
    getWebConnector: () => ({ getWebConfig: () => configuration }),
    getAnalytics: () => ({ trackEventDetails() {} }),
    getKillSwitchManager: () => ({ upgradeEventReceived }),
  });
  const store = app.getStoreManager();

  async function addConnector(deviceType: DeviceType = TARVIK_DEVICE_TYPE) {
    const connector = newConnector({
      app,
      identifier: `${deviceType.description}connector`,
      deviceType,
      daemon: KinetraDaemon,
      mockDaemon: MockDaemon,
      mockActiveDefault: false,
    });
    const states: ConnectorState[] = [];
    // Observed before the start, so that `states` also holds what the connector reports while
    // starting.
    connector.query().observe({ changed: (state) => states.push(state) });
    void connector.start();
    // Zero seconds still runs the timers that are already due and lets pending promises settle.
    await pass(0);
    return { connector, states, state: () => states.at(-1)! };
  }

  return {
    addConnector,
    phone,
    requests,
    store,
    upgradeEventReceived,
    pinOf: (id: string) => shownPins.get(id),
    async signIn(loginId: string, token = "abc") {
      user.setState({ loginId, authToken: { token, token_type: "Bearer" } });
      await pass(0);
    },
    signOut: () => user.setState(SIGNED_OUT),
  };
}

/**
 * `pass(2)` moves the fake clock by 2000 ms. The async variant lets promises settle between
 * timers.
 */
export const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
