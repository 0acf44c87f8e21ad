// The phone's bundler. The browser's is in vite.config.ts; both read the alias `@/` as `src/`.
const path = require('node:path');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  resolver: {
    resolveRequest: (context, name, platform) =>
      context.resolveRequest(context, name.startsWith('@/') ? path.join(__dirname, 'src', name.slice(2)) : name, platform),
  },
});
