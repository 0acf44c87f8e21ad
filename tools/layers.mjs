// Checks which folders of src/ import from which others. Each message says what to do.
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseSync } from 'vite';
import { circlesOf } from './layers/circles.mjs';
import { problemOf } from './layers/rules.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));

/** The files that a file imports, as paths from the project's root, without packages. */
function importsOf(file) {
  const text = readFileSync(path.join(root, file), 'utf8');
  const { staticImports, staticExports, dynamicImports } = parseSync(file, text).module;
  // An export without `from` has no module request and gives undefined, which is dropped below.
  // For dynamic imports, the parser only tells the position, so the name is cut out of the text
  // without its quotes.
  const names = [
    ...staticImports.map((statement) => statement.moduleRequest.value),
    ...staticExports.flatMap((statement) => statement.entries.map((entry) => entry.moduleRequest?.value)),
    ...dynamicImports.map(({ moduleRequest }) => text.slice(moduleRequest.start + 1, moduleRequest.end - 1)),
  ];
  // Turns names into paths from the root: in src/a/b.ts, "../c/d" becomes src/c/d, and "@/c/d"
  // does too. Packages give nothing.
  return [...new Set(names)].flatMap((name) => {
    if (name === '@/sandbox') return ['sandbox'];
    if (name?.startsWith('@/')) return [`src/${name.slice(2)}`];
    return name?.startsWith('.') ? [path.posix.join(path.posix.dirname(file), name)] : [];
  });
}

/**
 * Pairs of a file and what it imports. Backslashes from Windows are replaced, because the paths
 * are compared with ones that have slashes.
 */
const imports = readdirSync(path.join(root, 'src'), { recursive: true })
  .map((file) => `src/${file.replaceAll('\\', '/')}`)
  .filter((file) => /\.tsx?$/.test(file) && !file.endsWith('.walk.ts'))
  .flatMap((file) => importsOf(file).map((target) => [file, target]));
/**
 * The rules judge one import at a time, but a circle only shows in the whole list.
 */
const problems = [
  ...imports.flatMap(([file, target]) => {
    const problem = problemOf(file, target);
    return problem ? [`${file} imports ${target}: ${problem}`] : [];
  }),
  ...circlesOf(imports),
];
for (const problem of problems) console.error(problem);
if (problems.length > 0) process.exitCode = 1;
