// Checks that every screen, icon and illustration mentioned in the source exists. Each message says what to do.
import { readdirSync, readFileSync } from 'node:fs';
import { nameProblems } from './names/names.mjs';

const inProject = (path) => new URL(`../${path}`, import.meta.url);
const read = (path) => readFileSync(inProject(path), 'utf8');

const files = ['src', 'sandbox']
  .flatMap((folder) =>
    readdirSync(inProject(folder), { recursive: true }).map((file) => `${folder}/${file.replaceAll('\\', '/')}`),
  )
  .filter((file) => /\.tsx?$/.test(file) && !/\.(test|gallery)\.tsx?$/.test(file));

const problems = nameProblems(Object.fromEntries(files.map((file) => [file, read(file)])));
for (const problem of problems) console.error(problem);
if (problems.length > 0) process.exitCode = 1;
