import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { rename } from 'node:fs/promises';
import { createRequire } from 'node:module';
import path from 'node:path';

const folder = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' }[process.platform];
const hermesc = path.join(path.dirname(createRequire(import.meta.url).resolve('hermes-compiler')), 'hermesc', folder, 'hermesc');

/**
 * Every start loads the base bundle, so size comes first: no function is copied into its callers, and what only crash
 * reports need stays at home. The map says where each function stands, so none needs its name.
 */
const flags = ['-emit-binary', '-O', '-fno-inline', '-w', '-fstrip-function-names', '-output-source-map'];

/** Turns a script into the bytecode that the phone's engine runs. */
export async function compile(code, file, map) {
  const compiler = spawn(hermesc, [...flags, '-out', file, '-'], {
    stdio: ['pipe', 'inherit', 'inherit'],
  });
  compiler.stdin.end(code);
  const [status] = await once(compiler, 'close');
  if (status !== 0) throw new Error(`The Hermes compiler failed for ${file}`);
  await rename(`${file}.map`, map);
}
