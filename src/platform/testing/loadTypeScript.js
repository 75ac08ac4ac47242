const { transformFileSync } = require("@babel/core");

/** From now on, plain Node loads TypeScript files, too. */
module.exports = function loadTypeScript() {
  require.extensions[".ts"] = (module, path) => {
    const { code } = transformFileSync(path, {
      configFile: false,
      presets: [require.resolve("@babel/preset-typescript")],
      plugins: [require.resolve("@babel/plugin-transform-modules-commonjs")],
    });
    module._compile(code, path);
  };
};
