const { ModuleKind, ScriptTarget, transpileModule } = require('typescript');

const compilerOptions = { module: ModuleKind.CommonJS, target: ScriptTarget.ESNext, allowJs: true };

/** Babel would take a minute for the hundreds of modules of the chart library. */
module.exports = {
  process: (source, fileName) => ({
    code: transpileModule(source, { fileName, compilerOptions }).outputText,
  }),
};
