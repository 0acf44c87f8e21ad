import type { BrokerMessage } from '@/engagement/session/wire';
import type { Bank } from '../bank/bank';
import type { Customer } from '../bank/customers';

export interface Heard<P> {
  payload: P;
  bank: Bank;
  customer: Customer;
  /** The customer's id among the participants of a chat. */
  id: string;
  /** Answers only the phone that sent the message. To reach all phones of a customer, use `bank.broker.tell`. */
  reply<R>(message: BrokerMessage<R>, payload: NoInfer<R>): void;
}

export interface Listener {
  message: BrokerMessage;
  hear(heard: Heard<any>): unknown;
}

/** Defines how the engagement service reacts to a message from a customer. There can be several reactions to the same message. */
export const listen = <P>(message: BrokerMessage<P>, hear: (heard: Heard<P>) => unknown): Listener => ({ message, hear });
