import { callEach } from '@/core/events';

const listeners = new Set<() => void>();

/** Hears each time an operation that changes something at the bank has ended, however it did: also a refusal may tell of news. */
export function onBankChange(listener: () => void): void {
  listeners.add(listener);
}

export const tellBankChange = () => callEach('A change at the bank', listeners);
