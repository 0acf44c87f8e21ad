import type { Plugin } from 'vite';

const FILES = '?files';
const SCREEN_FILE = /\(\) => import\(["'][^"']+["']\)/g;
const fileList = (table: string) => [...new Set(table.match(SCREEN_FILE))];

/**
 * The login needs the names of the base bundle's screens, but not the paths and dependencies of their code, which are five times
 * as large. So in a build, the table of screens only contains the names, and the rest is loaded when one of the screens is
 * opened.
 */
export const lateTables: Plugin = {
  name: 'late-tables',
  apply: 'build',
  enforce: 'pre',
  transform: {
    filter: { id: /\/src\/.*\/screens\.ts(\?files)?$/, code: 'import(' },
    handler(table, id) {
      const files = fileList(table);
      if (id.endsWith(FILES)) return { code: `export default [${files.join(',\n')}];`, map: null };
      const names = table.replace(SCREEN_FILE, (file) => `late(${files.indexOf(file)})`);
      const late = `function late(at) { return () => import('./screens.ts${FILES}').then((files) => files.default[at]()); }`;
      return { code: `${names}\n${late}`, map: null };
    },
  },
};
