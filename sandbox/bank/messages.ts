import { MESSAGES_PATH } from '../hosts';
import type { SampleMessage, Written } from '../phone/sample-messages';
import type { Bank } from './bank';
import type { Customer } from './customers';
import type { Answer } from './requests/answer';

/** It waits for the phone, which gives it its time and its mark of being read. */
export type SentMessage = Omit<SampleMessage, 'timestampCriacaoNotificacao' | 'lida'>;

const sent = (bank: Bank) => bank.records('messages', (): SentMessage[] => []);

/** Writes to the first account of a person. */
export function notify(bank: Bank, { accounts: [{ branch, number }] }: Customer, written: Written) {
  const [agencia, conta] = [branch, number].map((text) => text.replace('-', ''));
  sent(bank).push({ ...written, agencia, conta, titularidade: '1', codigoDoPush: crypto.randomUUID() });
}

/** Stands in for the service that pushes messages: the phone fetches them. */
export const pushService: Answer = {
  operation: { method: 'GET', path: MESSAGES_PATH },
  forAnyone: true,
  give: ({ bank }) => sent(bank),
};
