const { transformFileSync } = require("@babel/core");

/** From now on, plain Node loads TypeScript files, too. */
module.exports = function loadTypeScript() {
  require.extensions[".ts"] = (module, path) => {
    const { code } = transformFileSync(path, {
      configFile: false,
      presets: ["@babel/preset-typescript"],
      plugins: ["@babel/plugin-transform-modules-commonjs"],
    });
    module._compile(code, path);
  };
};
