import { quiet } from './native-modules.mjs';

/**
 * The native modules for requests and for the files that they send and receive. `addressOf` tells where the sandbox bank answers for an
 * address, and `emit` sends events to the app. `isWaiting` tells whether an answer is still missing.
 */
export function createNetwork(platform, addressOf, emit) {
  const files = new Map();
  const cookies = new Map();
  const aborted = new Set();
  let lastId = 0;
  let waiting = 0;

  const read = ({ blobId, offset = 0, size = Number.POSITIVE_INFINITY }) => files.get(blobId).subarray(offset, offset + size);

  async function request(id, { method, url, headers, data, responseType }) {
    const body = data.string ?? (data.base64 ? Buffer.from(data.base64, 'base64') : data.blob && read(data.blob));
    const cookie = [...cookies].map((pair) => pair.join('=')).join('; ');
    const reply = await fetch(addressOf(url), { method, headers: { ...headers, cookie }, body: body || undefined });
    for (const line of reply.headers.getSetCookie()) {
      const [, name, value] = /^([^=]*)=([^;]*)/.exec(line);
      cookies.set(name, value);
    }
    const bytes = Buffer.from(await reply.arrayBuffer());
    if (aborted.has(id)) return;
    emit('didReceiveNetworkResponse', [id, reply.status, Object.fromEntries(reply.headers), url]);
    if (responseType === 'blob') {
      const blobId = `reply ${id}`;
      files.set(blobId, bytes);
      emit('didReceiveNetworkData', [
        id,
        { blobId, offset: 0, size: bytes.length, type: reply.headers.get('content-type') ?? '' },
      ]);
    } else emit('didReceiveNetworkData', [id, bytes.toString(responseType === 'base64' ? 'base64' : 'utf8')]);
    emit('didCompleteNetworkResponse', [id, null, false]);
  }

  async function start(id, details) {
    waiting += 1;
    await request(id, details).catch(({ message }) => emit('didCompleteNetworkResponse', [id, message, false]));
    waiting -= 1;
  }

  const modules = {
    Networking: quiet({
      sendRequest:
        platform === 'ios'
          ? (details, tellId) => {
              lastId += 1;
              tellId(lastId);
              void start(lastId, details);
            }
          : (method, url, id, headers, data, responseType) =>
              void start(id, { method, url, headers: Object.fromEntries(headers), data, responseType }),
      abortRequest: (id) => aborted.add(id),
    }),
    BlobModule: quiet({
      getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'files' }),
      createFromParts: (parts, id) =>
        files.set(id, Buffer.concat(parts.map(({ type, data }) => (type === 'string' ? Buffer.from(data) : read(data))))),
      release: (id) => files.delete(id),
    }),
    FileReaderModule: quiet({
      readAsText: async (file) => read(file).toString('utf8'),
      readAsDataURL: async (file) => `data:${file.type || 'application/octet-stream'};base64,${read(file).toString('base64')}`,
    }),
  };
  return { modules, isWaiting: () => waiting > 0 };
}
