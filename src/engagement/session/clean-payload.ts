import { SENT } from './catalogue';
import { type BrokerMessage, nameOf } from './wire';

/** Prepares a payload for sending. Returns false if nothing is left to send: the monitoring only accepts texts. */
export function checkAllElementsToString(to: BrokerMessage, payload: unknown): unknown {
  try {
    let copy = JSON.parse(JSON.stringify(payload));
    if (nameOf(to) === nameOf(SENT.monitoration)) {
      copy = Array.isArray(copy)
        ? copy.filter(({ value }) => typeof value === 'string')
        : [{ name: copy.name, value: copy.value.toString() }];
    }
    return Array.isArray(copy) && copy.length === 0 ? false : copy;
  } catch {
    return payload;
  }
}
