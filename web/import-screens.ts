import type { Plugin } from 'vite';

/**
 * The stack `require`s its helper, which makes the bundler keep all of that package, and take into the start whatever
 * any screen uses of react-native-web. With an `import` each comes when it is needed.
 */
export const importScreens: Plugin = {
  name: 'import-screens',
  apply: 'build',
  transform: {
    filter: { id: /@react-navigation\/stack\/lib\/module\/views\/Screens\.js$/ },
    handler: (code) => ({
      code: `import { Screen, ScreenContainer } from 'react-native-screens';
${code.replace("require('react-native-screens')", '{ Screen, ScreenContainer }')}`,
      map: null,
    }),
  },
};
