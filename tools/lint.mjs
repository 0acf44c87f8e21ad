// Finds faults that the compiler and Biome accept. Each file in `lint` looks for one, and says what to do.
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { drawnNumberProblems } from './lint/drawn-numbers.mjs';
import { goingOnProblems } from './lint/goes-on.mjs';
import { tellingProblems } from './lint/loads-quietly.mjs';
import { readSource } from './lint/source.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const files = readdirSync(`${root}/src`, { recursive: true })
  .map((file) => `src/${file.replaceAll('\\', '/')}`)
  .filter((file) => /\.tsx?$/.test(file) && !/(\.test|\.walk|\.gallery|\/sandbox)\.tsx?$/.test(file));

const source = readSource(Object.fromEntries(files.map((file) => [file, readFileSync(`${root}/${file}`, 'utf8')])));
const problems = [...goingOnProblems(source), ...tellingProblems(source), ...(await drawnNumberProblems(source, root))];
for (const problem of problems) console.error(problem);
if (problems.length > 0) process.exitCode = 1;
