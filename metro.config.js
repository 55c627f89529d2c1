const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Settings are written into the modules that read them. Without this, the cache gives back modules with old settings.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
);

// The helpers that the chart library imports have an ES build whose default export Metro reads as empty: take the CommonJS one.
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'tslib'
    ? { type: 'sourceFile', filePath: require.resolve('tslib', { paths: [context.originModulePath] }) }
    : context.resolveRequest(context, name, platform);

// A module runs when something it exports is first used, so a start runs only what the first tab needs.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...details) => {
  const { transform, ...options } = await getTransformOptions(...details);
  return { ...options, transform: { ...transform, inlineRequires: true } };
};

module.exports = config;
