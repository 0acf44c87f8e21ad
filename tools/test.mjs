// Runs all checks. The quick ones run in parallel. The walks come last because they need all of the processor, but what they need
// is built in the meantime.
import { spawn } from 'node:child_process';

// Every test file runs its code from the start, on all processors at once. So it isn't worth optimising code that doesn't run often
// (`interrupt-budget`), or cleaning up memory often and with several threads.
const frugal = '--interrupt-budget=200000 --single-threaded-gc --min-semi-space-size=64 --max-semi-space-size=64';

const checks = [
  ['Format and lint', 'biome check --error-on-warnings'],
  ['Layers', 'node tools/layers.mjs'],
  ['Types', 'tsc --noEmit'],
  ['Tests', `node ${frugal} node_modules/vitest/vitest.mjs run --reporter=minimal`],
];
const walks = ['Walks', 'vitest run --config e2e/vitest.config.ts --project walks --reporter=minimal'];

/** Runs the command and only shows its output if it fails. If there are others, it's told to wait until they are done. */
function check([name, command], others) {
  let start = Date.now();
  return new Promise((resolve) => {
    const env = { ...process.env, FORCE_COLOR: process.stdout.isTTY ? '1' : '0', KOV_WAIT: others ? 'true' : '' };
    const run = spawn(command, { shell: true, env });
    others?.then(() => {
      start = Date.now();
      run.stdin.end();
    });
    const output = [];
    for (const stream of [run.stdout, run.stderr]) stream.on('data', (text) => output.push(text));
    run.on('close', (status) => {
      if (status !== 0) process.stdout.write(Buffer.concat(output));
      console.log(`${status === 0 ? '✓' : '✗'} ${name} (${Math.round((Date.now() - start) / 1000)} s)`);
      resolve(status === 0);
    });
  });
}

const quick = Promise.all(checks.map((each) => check(each)));
const walked = check(walks, quick);
const results = [...(await quick), await walked];
process.exitCode = results.every(Boolean) ? 0 : 1;
