import type { AddressInfo } from "node:net";
import { preview } from "vite";

/** The built page alone, without the services. */
export async function serveBuild(port = 0) {
  const server = await preview({ preview: { port, host: "127.0.0.1" }, logLevel: "error" });
  const { port: taken } = server.httpServer.address() as AddressInfo;
  return {
    address: `http://127.0.0.1:${taken}/`,
    async close() {
      if ("closeAllConnections" in server.httpServer) server.httpServer.closeAllConnections();
      await server.close();
    },
  };
}
