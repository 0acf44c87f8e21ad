// Runs all checks. The quick ones run in parallel. The walks come last because they need all of the processor.
import { spawn } from 'node:child_process';

const checks = [
  ['Format and lint', 'biome check --error-on-warnings'],
  ['Layers', 'node tools/layers.mjs'],
  ['Types', 'tsc --noEmit'],
  ['Tests', 'vitest run --reporter=minimal'],
];
const walks = ['Walks', 'vitest run --config e2e/vitest.config.ts --project walks --reporter=minimal'];

/** Runs the command and only shows its output if it fails. */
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

const results = [...(await Promise.all(checks.map(check))), await check(walks)];
process.exitCode = results.every(Boolean) ? 0 : 1;
