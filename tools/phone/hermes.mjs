import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { rename } from 'node:fs/promises';
import { createRequire } from 'node:module';
import path from 'node:path';

const folder = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' }[process.platform];
const hermesc = path.join(path.dirname(createRequire(import.meta.url).resolve('hermes-compiler')), 'hermesc', folder, 'hermesc');

/**
 * The base bundle is loaded at every start, so these flags keep it small: no inlining, and no function names. Crash reports get
 * those from the source map, which isn't shipped.
 */
const flags = ['-emit-binary', '-O', '-fno-inline', '-w', '-fstrip-function-names', '-output-source-map'];

/** Compiles a script to bytecode for Hermes, the phone's JavaScript engine. */
export async function compile(code, file, map) {
  const compiler = spawn(hermesc, [...flags, '-out', file, '-'], {
    stdio: ['pipe', 'inherit', 'inherit'],
  });
  compiler.stdin.end(code);
  const [status] = await once(compiler, 'close');
  if (status !== 0) throw new Error(`The Hermes compiler failed for ${file}`);
  await rename(`${file}.map`, map);
}
