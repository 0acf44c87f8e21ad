import type { Plugin } from 'vite';

const FILES = '?files';
const SCREEN_FILE = /\(\) => import\(["'][^"']+["']\)/g;
const fileList = (table: string) => [...new Set(table.match(SCREEN_FILE))];

/**
 * The login has to know the names of the base bundle's screens, but not where their code is and what that needs, which
 * is five times as much. So in a build a table keeps its names, and the rest comes when one of its screens is opened.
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
