/*
 * When Vite transforms `contents.ts`, finds each `sandbox.ts` below `src` and searches its text
 * with regular expressions, without running it. The exports, systems and top-level calls found
 * there are appended to the module as an `Object.assign` on `contents`. Files are read and
 * searched through caches, because features can share imports.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';
import { type Contents, systemOf } from './contents.ts';

const SRC = fileURLToPath(new URL('../src/', import.meta.url));

/**
 * `matchAll` requires the `g` flag. `CALL` must stay without it, or `test` would start where the
 * match in the previous file ended.
 */
const EXPORT = /^export (?:async )?(?:const|function) (\w+)/gm;
/** The formatter indents everything but the statements of the file itself. */
const CALL = /^[a-z][\w.]*\(/m;
const IMPORT = /^(?:import|export) (?!type )[^;]*?from '([@.][^']+)'/gm;
const SYSTEM = /\b(gateway|insurer|service)\('([^']+)'[,)]|\b(templateServer|unitsAbroad)\b|['"`](\/[\w/-]+)/g;
const BASES: Record<string, string> = {
  gateway: 'qor-',
  insurer: 'qor-',
  service: 'servico/',
  templateServer: 'ostrel',
  unitsAbroad: 'aai',
};

function listAll(): Record<string, Contents> {
  const read = remember((file) => readFileSync(file, 'utf8'));

  const importsOf = remember((file) =>
    [...read(file).matchAll(IMPORT)].flatMap(([, name]) => {
      // Every feature imports these two, so they tell nothing about it.
      if (name === '@/sandbox' || name === '@/core/request') return [];
      // A name such as `./a` is tried as `a.ts`, then as `a/index.ts`. Names that match neither
      // file are dropped.
      const path = name.startsWith('@/') ? join(SRC, name.slice(2)) : resolve(dirname(file), name);
      return [`${path}.ts`, join(path, 'index.ts')].filter(existsSync).slice(0, 1);
    }),
  );

  // `service('x')` gives `servico/x`. A bare `templateServer` has no name and gives just `ostrel`.
  // Quoted paths go to `systemOf` instead.
  const systemsIn = remember((file) =>
    [...read(file).matchAll(SYSTEM)].map(([, kind, name = '', server, path]) =>
      path ? systemOf(path) : BASES[kind ?? server] + name,
    ),
  );

  function contentsOf(file: string): Contents {
    // The operations are in a file that `sandbox.ts` imports, and their system may be in one that this file imports.
    const near = [file, ...importsOf(file)];
    return {
      exports: [...read(file).matchAll(EXPORT)].map(([, name]) => name),
      systems: [...new Set([...near, ...near.flatMap(importsOf)].flatMap(systemsIn))],
      acts: CALL.test(read(file)),
    };
  }

  const files = readdirSync(SRC, { recursive: true, encoding: 'utf8' }).filter((file) => /[\\/]sandbox\.ts$/.test(file));
  // On Windows, `pix\sandbox.ts` becomes `../src/pix/sandbox.ts`, so the keys don't depend on the
  // platform.
  return Object.fromEntries(files.map((file) => [`../src/${file.replaceAll('\\', '/')}`, contentsOf(join(SRC, file))]));
}

function remember<T>(find: (file: string) => T) {
  const known = new Map<string, T>();
  return (file: string): T => {
    // `has` decides, not the value, so an empty file isn't read again.
    const found = known.has(file) ? (known.get(file) as T) : find(file);
    known.set(file, found);
    return found;
  };
}

/** Fills in the list in `contents.ts`. */
export const listContents: Plugin = {
  name: 'list-contents',
  transform: {
    filter: { id: /\/sandbox\/contents\.ts$/ },
    handler: (code) => ({ code: `${code}\nObject.assign(contents, ${JSON.stringify(listAll())});`, map: null }),
  },
};
