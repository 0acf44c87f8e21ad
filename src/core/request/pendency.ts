import { type Pendency, pendencyIn } from '@/core/errors';
import { recordIn } from './answer';

type Sent = Partial<Pendency>;

/**
 * In the answer to an order: the record that leaves it to another user of the company, whatever the bank calls that. It needs both
 * members, because a number alone may belong to a batch, and a message to an order that has been carried out.
 */
const pendencyOfOrder = (answer: object) =>
  recordIn<Sent>(
    answer,
    ({ mensagemCliente, numeroPendencia }) => mensagemCliente && /[1-9]/.test(String(numeroPendencia ?? '')),
  );

/** Finds out if the bank leaves what was asked for to another user of the company. */
export const pendencyOf = (answer: { pendencia?: Sent | null }, isOrder: boolean): Pendency | undefined =>
  pendencyIn(answer.pendencia ?? (isOrder ? pendencyOfOrder(answer) : undefined));
