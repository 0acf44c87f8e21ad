// Runs all checks at once. The walks take longest, and wait for their browsers much of the time. So they come first, and the others
// only get what they leave of the processors.
import { spawn } from 'node:child_process';
import { constants, getPriority, setPriority } from 'node:os';

// Every test file runs its code from the start. So it isn't worth optimising code that doesn't run often (`interrupt-budget`), or
// cleaning up memory often. Each saves about a tenth of the processor's time.
const frugal = '--interrupt-budget=200000 --min-semi-space-size=16 --max-semi-space-size=16';

// Several threads of the compiler would each read many of the same types, which costs more altogether.
const types = 'tsc --noEmit --singleThreaded';

const checks = [
  ['Format and lint', 'biome check --error-on-warnings'],
  ['Own rules', 'node tools/lint.mjs'],
  ['Layers', 'node tools/layers.mjs'],
  ['Types', types],
  ['Tests', `node ${frugal} node_modules/vitest/vitest.mjs run --reporter=minimal`],
];
const walks = ['Walks', 'vitest run --config e2e/vitest.config.ts --project walks --reporter=minimal'];

/** Runs the command, and only shows its output if it fails. */
function check([name, command]) {
  const start = Date.now();
  return new Promise((resolve) => {
    const run = spawn(command, { shell: true, env: { ...process.env, FORCE_COLOR: process.stdout.isTTY ? '1' : '0' } });
    const output = [];
    for (const stream of [run.stdout, run.stderr]) stream.on('data', (text) => output.push(text));
    run.on('close', (status) => {
      if (status !== 0) process.stdout.write(Buffer.concat(output));
      console.log(`${status === 0 ? '✓' : '✗'} ${name} (${Math.round((Date.now() - start) / 1000)} s)`);
      resolve(status === 0);
    });
  });
}

const walked = check(walks);
// Processes inherit the priority of the one that starts them. It can only be lowered: a higher number is a lower priority.
setPriority(Math.min(getPriority() + 10, constants.priority.PRIORITY_LOW));
const results = await Promise.all([walked, ...checks.map(check)]);
process.exitCode = results.every(Boolean) ? 0 : 1;
