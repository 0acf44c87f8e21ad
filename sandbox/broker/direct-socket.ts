import { Duplex } from 'node:stream';
import type { Broker } from './broker';

/** The parts of a WebSocket that an MQTT client uses. It's connected directly to the broker, without a network. */
export function directSocket(broker: Broker): WebSocket {
  const stream = new Duplex({
    read() {},
    write(bytes: Buffer, _encoding, done) {
      socket.onmessage?.({ data: Uint8Array.from(bytes).buffer });
      done();
    },
  });
  const socket = {
    OPEN: 1,
    readyState: 1,
    bufferedAmount: 0,
    onmessage: undefined as ((event: { data: ArrayBuffer }) => void) | undefined,
    onclose: undefined as (() => void) | undefined,
    send: (bytes: Uint8Array) => void (stream.destroyed || stream.push(Buffer.from(bytes))),
    close: () => void setImmediate(() => stream.destroy()),
  };
  // Close a moment later, so that the client can still read the last message, which may be a refusal.
  stream.on('close', () => setImmediate(() => socket.onclose?.()));
  void broker.accept(stream);
  return socket as unknown as WebSocket;
}
