/** Everything that is set stands in app.json; this adds what follows from it. */
module.exports = ({ config }) => ({
  ...config,
  android: { ...config.android, intentFilters: webLinkFilters(config.extra) },
});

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
