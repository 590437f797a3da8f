/*
 * Offers the finished build on a free local port to tests that also stop the server.
 */
import type { AddressInfo } from "node:net";
import { preview } from "vite";

/** Serves the built page without the services. */
export async function serveBuild() {
  const server = await preview({ preview: { port: 0, host: "127.0.0.1" }, logLevel: "error" });
  const { port } = server.httpServer.address() as AddressInfo;
  return {
    address: `http://127.0.0.1:${port}/`,
    async close() {
      // Closing waits for open connections, which browsers keep alive.
      if ("closeAllConnections" in server.httpServer) server.httpServer.closeAllConnections();
      await server.close();
    },
  };
}
