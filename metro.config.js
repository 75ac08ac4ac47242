const { getDefaultConfig } = require("expo/metro-config");
const { withNativeWind } = require("nativewind/metro");
const loadTypeScript = require("./src/platform/testing/loadTypeScript");

const config = getDefaultConfig(__dirname);

config.resolver.assetExts.push("wasm");

// The app's configuration becomes part of the bundle, and the cache doesn't notice its changes.
config.cacheVersion = JSON.stringify(require("./app.json"));

// The router's own tab bar, which the app doesn't use, would bring a font of 1 MB for its icons.
config.resolver.resolveRequest = (context, name, platform) =>
  name === "expo-symbols" ? { type: "empty" } : context.resolveRequest(context, name, platform);

// Pages for trying out controls and drivers stay out of what users get.
if (process.env.NODE_ENV === "production" && !process.env.FENMORA_DEV_PAGES) {
  config.resolver.blockList = [config.resolver.blockList ?? []].flat().concat(/\/routes\/dev\/.*/);
}

// The database runs in a worker with shared memory, which browsers allow only on isolated pages.
config.server.enhanceMiddleware = (middleware) => (request, response, next) => {
  response.setHeader("Cross-Origin-Opener-Policy", "same-origin");
  response.setHeader("Cross-Origin-Embedder-Policy", "credentialless");
  if (request.url.startsWith("/v1/")) return serveBackend(request, response);
  return middleware(request, response, next);
};

/** The account service while developing, loaded when the app first asks for it. */
async function serveBackend(request, response) {
  try {
    loadTypeScript();
    await require("./e2e/backend/serveBackend.ts").serveBackend(request, response);
  } catch (error) {
    console.error(error);
    response.writeHead(500, { "Content-Type": "application/json" });
    response.end(JSON.stringify({ message: String(error), code: 500, type: "general_unknown" }));
  }
}

module.exports = withNativeWind(config, { input: "./src/ui/theme/global.css" });
