const { buildSync } = require('esbuild');

const outfile = 'dist/dev-server.js';
const options = {
  entryPoints: ['dev-server/server.ts'],
  bundle: true,
  packages: 'external',
  platform: 'node',
  outfile,
};

/** Builds the stand-in server once for all test files. */
module.exports = () => void buildSync(options);
