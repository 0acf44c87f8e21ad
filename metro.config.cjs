// The bundler for phones. The one for browsers is in vite.config.ts. Both map `@/` to `src/`.
const path = require('node:path');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

/** Large parts of a library that nothing here uses. Every start would load them. */
const isUnused = (file, name) =>
  (file.endsWith('react-native-blob-util/index.js') && /^\.\/(json-stream|polyfill)$/.test(name)) ||
  // Only the stacks use gestures, and none of the library's own components but the one around them.
  (file.endsWith('react-native-gesture-handler/src/index.ts') && /^\.\/(v3|components\/(?!GestureHandlerRootView))/.test(name));

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  resolver: {
    resolveRequest(context, name, platform) {
      if (isUnused(context.originModulePath, name)) return { type: 'empty' };
      return context.resolveRequest(context, name.startsWith('@/') ? path.join(__dirname, 'src', name.slice(2)) : name, platform);
    },
  },
});
