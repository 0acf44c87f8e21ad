// Checks which folders of src/ import from which others. `names.mjs` also checks that every screen and icon exists. Each message
// says what to do.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseSync } from 'vite';
import { leftBehindOf } from './layers/after-logout.mjs';
import { circlesOf } from './layers/circles.mjs';
import { hiddenStateOf } from './layers/hidden-state.mjs';
import {
  bankProblemOf,
  castProblemOf,
  isForDevelopment,
  labelProblemOf,
  lostFilesOf,
  mapProblemsOf,
  problemOf,
  queryProblemOf,
  recordProblemsOf,
  sentCentsOf,
  testNameProblemOf,
} from './layers/rules.mjs';
import './numbers.mjs';
import './names.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const filesIn = (folder) =>
  readdirSync(path.join(root, folder), { recursive: true }).map((file) => `${folder}/${file.replaceAll('\\', '/')}`);
const isCode = (file) => /\.tsx?$/.test(file);
const inSource = filesIn('src');
const files = inSource.filter(isCode);
const sandboxFiles = filesIn('sandbox').filter(isCode);
/** What the simulated bank consists of, without the phone and the connection to it. */
const bankFiles = [...files, ...sandboxFiles].filter((file) =>
  /^(sandbox\/(attendant|bank|opening|shop|templates)\/.*|src\/.*\/sandbox)(?<!\.test)\.ts$/.test(file),
);
const pages = ['README.md', 'ARCHITECTURE.md', 'sandbox/README.md', ...inSource.filter((file) => file.endsWith('.md'))];

const textOf = (file) => readFileSync(path.join(root, file), 'utf8');
const isThere = (file) => existsSync(path.join(root, file));

/** The files that a file imports, as paths from the project's root, without packages. */
function importsOf(file) {
  const text = textOf(file);
  const { staticImports, staticExports, dynamicImports } = parseSync(file, text).module;
  const names = [
    ...staticImports.map((statement) => statement.moduleRequest.value),
    ...staticExports.flatMap((statement) => statement.entries.map((entry) => entry.moduleRequest?.value)),
    ...dynamicImports.map(({ moduleRequest }) => text.slice(moduleRequest.start + 1, moduleRequest.end - 1)),
  ];
  return [...new Set(names)].flatMap((name) => {
    if (name === '@/sandbox') return ['sandbox'];
    if (name?.startsWith('@/')) return [`src/${name.slice(2)}`];
    return name?.startsWith('.') ? [path.posix.join(path.posix.dirname(file), name)] : [];
  });
}

const inFolder = (folder) => readdirSync(path.join(root, folder), { withFileTypes: true });
/** The folders of src/ that have a page. */
const areas = inFolder('src')
  .map(({ name }) => `src/${name}`)
  .filter((area) => isThere(`${area}/README.md`));
const mapProblems = areas.flatMap((area) => {
  const folders = inFolder(area).filter((entry) => entry.isDirectory());
  return mapProblemsOf(
    area,
    textOf(`${area}/README.md`),
    folders.map(({ name }) => name),
  );
});

const imports = files.flatMap((file) => importsOf(file).map((target) => [file, target]));
const problems = [
  ...imports.flatMap(([file, target]) => {
    const problem = problemOf(file, target);
    return problem ? [`${file} imports ${target}: ${problem}`] : [];
  }),
  ...circlesOf(imports),
  ...files.flatMap((file) => bankProblemOf(file, textOf(file)) ?? []),
  ...files.flatMap((file) => castProblemOf(file, textOf(file)) ?? []),
  ...files.flatMap((file) => testNameProblemOf(file, textOf(file)) ?? []),
  ...files.flatMap((file) => queryProblemOf(file, textOf(file)) ?? []),
  ...files.flatMap((file) => leftBehindOf(file, textOf(file))),
  ...files.flatMap((file) => sentCentsOf(file, textOf(file))),
  ...files.flatMap((file) => labelProblemOf(file, textOf(file)) ?? []),
  ...bankFiles.flatMap((file) => hiddenStateOf(file, textOf(file))),
  ...mapProblems,
  ...[...files, ...sandboxFiles, ...pages].flatMap((file) => lostFilesOf(file, textOf(file), isThere)),
  ...recordProblemsOf(Object.fromEntries(files.filter(isForDevelopment).map((file) => [file, textOf(file)]))),
];
for (const problem of problems) console.error(problem);
if (problems.length > 0) process.exitCode = 1;
