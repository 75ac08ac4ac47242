const { getDefaultConfig } = require("expo/metro-config");
const { withNativeWind } = require("nativewind/metro");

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
  return middleware(request, response, next);
};

module.exports = withNativeWind(config, { input: "./src/ui/theme/global.css" });
