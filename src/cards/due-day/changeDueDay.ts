/*
 * Asks the customer to confirm, then sends the new due day as a card command. Declining ends it
 * before anything is sent.
 */
import { ask } from '@/journeys/asking/ask';
import { alertError, run } from '@/journeys/task/run';
import { type Card, commandCards } from '../store';
import { requestModifyVencimentDay } from './operations';

/** Returns true once the bank has accepted the new day. */
export async function changeDueDay({ numeroContaCartao }: Card, diaVencimento: number): Promise<boolean> {
  const agrees = await ask({
    title: 'Alteração do dia de vencimento',
    text: 'A sua solicitação de alteração do dia de vencimento será registrada e processada, e estará vigente a partir do próximo fechamento da fatura.',
    yes: 'Alterar',
    no: 'Cancelar',
  });
  if (!agrees) return false;
  const change = () =>
    commandCards({
      name: 'dueDay',
      // This request takes the account number as text, while invoiceSetting below keeps it as a
      // number.
      send: () => requestModifyVencimentDay({ numeroContaCartao: String(numeroContaCartao), diaVencimento }),
      invoiceSetting: { numeroContaCartao, name: 'diaVencimentoConta', value: diaVencimento },
      tell: alertError,
    });
  // Only a strict true counts as accepted, so any other result of run becomes false.
  return (await run(change)) === true;
}
