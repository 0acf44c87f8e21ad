// Loaded into each process that runs unit tests. Every test file loads its modules anew, but their code stays the same. So this asks the
// test runner for it only once, instead of several hundred times for each file.
import { isMainThread, parentPort } from 'node:worker_threads';

if (!isMainThread && process.env.VITEST_MODE !== 'WATCH') {
  /** The answers, by module. */
  const known = new Map();
  /** The modules that were asked for, by the number of the question. */
  const asked = new Map();
  const listeners = [];
  const { on, postMessage } = parentPort;

  parentPort.postMessage = (message, ...more) => {
    const { t: type, m: method, a: [url, importer, environment] = [], i: id } = message;
    if (type === 'q' && method === 'fetch') {
      const module = [url, environment, url.startsWith('/') ? '' : importer].join(' ');
      const answer = known.get(module);
      if (answer) {
        queueMicrotask(() => {
          for (const hear of listeners) hear({ t: 's', i: id, r: { ...answer } });
        });
        return;
      }
      asked.set(id, module);
    }
    postMessage.call(parentPort, message, ...more);
  };

  parentPort.on = (name, hear) => {
    if (name !== 'message') return on.call(parentPort, name, hear);
    listeners.push(hear);
    return on.call(parentPort, name, (message) => {
      const module = asked.get(message.i);
      asked.delete(message.i);
      // The code isn't new any more, so nobody has to load it once again.
      if (module && message.r && !message.r.cache) known.set(module, { ...message.r, invalidate: false });
      hear(message);
    });
  };
}
