// Builds the app for Android and iOS and uses it on simulated phones, with the sandbox bank. The walks run in a browser, so only this
// shows what differs on phones.
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { fileURLToPath } from 'node:url';

const script = fileURLToPath(new URL('phones/try.mjs', import.meta.url));

/** Each platform has its own process with its own bank, so that both can be tried at the same time. */
async function tryPlatform(platform) {
  const [status] = await once(fork(script, [platform]), 'close');
  return status === 0;
}

const [option, ...labels] = process.argv.slice(2);
if (option === '--pictures') {
  const { takePictures } = await import('./phones/pictures.mjs');
  for (const file of await takePictures(labels)) console.log(file);
  process.exit(0); // the server and the browser are still running
}

const results = await Promise.all(['android', 'ios'].map(tryPlatform));
process.exitCode = results.every(Boolean) ? 0 : 1;
