import type { Message } from '@/engagement/session/wire';
import type { Bank } from '../bank/bank';
import type { Customer } from '../bank/customers';

export interface Heard<P> {
  payload: P;
  bank: Bank;
  customer: Customer;
  /** The customer among the participants of a chat. */
  id: string;
  /** Answers the phone that sent it. `bank.broker.tell` reaches all phones of a customer. */
  reply<R>(message: Message<R>, payload: NoInfer<R>): void;
}

export interface Listener {
  message: Message;
  hear(heard: Heard<any>): unknown;
}

/** What the engagement service does when a customer sends this message. All that listen to it hear it. */
export const listen = <P>(message: Message<P>, hear: (heard: Heard<P>) => unknown): Listener => ({ message, hear });
