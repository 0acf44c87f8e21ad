import { dirname } from 'node:path';
import { build, type Plugin } from 'vite';

/** The files by which others import libraries with hundreds of small files. */
const LIBRARY = /\/node_modules\/(react-native-web\/dist|@react-navigation\/(core|native|routers)\/lib\/module)\/index\.js$/;
/** Lists of icons. Each icon is a file of its own. */
const ICONS = /\/src\/design-system\/icons\/(first-glyphs|glyphs|illustrations)\.ts$/;

/**
 * Each test file loads all its modules anew, and hundreds of them belong to these libraries. So in unit tests a library is one module,
 * and the icons are part of the lists that import them. This saves a tenth of the processor's time.
 */
export const wholeLibraries: Plugin = {
  name: 'whole-libraries',
  apply: (_, { mode }) => mode === 'test',
  load: {
    filter: { id: [LIBRARY, ICONS] },
    async handler(entry) {
      const included = LIBRARY.test(entry) ? /^[./]/ : /(^|\/)lucide\//;
      const result = await build({
        configFile: false,
        logLevel: 'error',
        build: {
          write: false,
          outDir: dirname(entry), // so that relative imports stay as they are
          minify: false,
          target: 'esnext',
          lib: { entry, formats: ['es'] },
          rolldownOptions: { external: (file) => file !== entry && !included.test(file) },
        },
      });
      const [{ output }] = [result].flat() as Extract<typeof result, unknown[]>;
      return { code: output[0].code, map: null };
    },
  },
};
