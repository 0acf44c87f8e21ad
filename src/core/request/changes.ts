import { callEach } from '@/core/events';

const listeners = new Set<() => void>();

/** Calls the listener after each operation that changes something at the bank, even after one that has failed. */
export function onBankChange(listener: () => void): void {
  listeners.add(listener);
}

export const tellBankChange = () => callEach('A change at the bank', listeners);
