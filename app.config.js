const { withAndroidManifest } = require("expo/config-plugins");

/** Everything that is set stands in app.json; this adds what can't stand there. */
module.exports = ({ config }) =>
  withAndroidManifest(
    {
      ...config,
      android: { ...config.android, intentFilters: webLinkFilters(config.extra) },
    },
    limitStorageAccess,
  );

/** Only up to Android 9 does the camera need it. */
function limitStorageAccess(config) {
  for (const { $: permission } of config.modResults.manifest["uses-permission"]) {
    if (permission["android:name"] !== "android.permission.WRITE_EXTERNAL_STORAGE") continue;
    permission["android:maxSdkVersion"] = "28";
  }
  return config;
}

/** Without them, Android opens the app's web links in a browser. */
function webLinkFilters({ shareLinkBase, verifyLinkBase }) {
  const shortLinkBase = shareLinkBase ? shareLinkBase.replace(/(\/import)?$/, "/s/") : "";
  return [shortLinkBase, shareLinkBase, verifyLinkBase].filter(Boolean).map((base) => {
    const { protocol, hostname, pathname } = new URL(base);
    return {
      action: "VIEW",
      autoVerify: true,
      category: ["BROWSABLE", "DEFAULT"],
      data: [{ scheme: protocol.replace(":", ""), host: hostname, pathPrefix: pathname }],
    };
  });
}
