// The bundler for phones. The one for browsers is in vite.config.ts. Both map `@/` to `src/`.
const path = require('node:path');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  resolver: {
    resolveRequest: (context, name, platform) =>
      context.resolveRequest(context, name.startsWith('@/') ? path.join(__dirname, 'src', name.slice(2)) : name, platform),
  },
});
