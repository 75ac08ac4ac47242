import { execFileSync } from "node:child_process";
import { join } from "node:path";
import { startWebServer } from "./webServer";

const ROOT = join(__dirname, "../..");

/** Exports the app as users get it, with the development pages added, and serves it. */
export default async function startServer() {
  const folder = join(ROOT, "dist/e2e");
  if (!process.env.E2E_REUSE_BUILD) {
    execFileSync("npx", ["expo", "export", "-p", "web", "--output-dir", folder], {
      cwd: ROOT,
      env: { ...process.env, NODE_ENV: "production", FENMORA_DEV_PAGES: "1" },
      stdio: "inherit",
    });
  }
  const { server, url } = await startWebServer(folder);
  process.env.APP_URL = url;
  Object.assign(globalThis, { e2eServer: server });
}
