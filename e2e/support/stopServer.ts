import type { Server } from "node:http";

export default async function stopServer() {
  const { e2eServer } = globalThis as unknown as { e2eServer: Server };
  e2eServer.closeAllConnections();
  await new Promise((resolve) => e2eServer.close(resolve));
}
