import { KovError } from '@/core/errors';
import { mayRepeat } from '@/core/request';
import { isYes } from '@/core/text';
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
      async send() {
        const effect = await requestModifyVencimentDay({ numeroContaCartao: String(numeroContaCartao), diaVencimento });
        if (isYes(effect.indicadorEfetivacaoTransacao) || mayRepeat(effect)) return effect;
        const text = 'Não é permitida alteração de dia de vencimento no período inferior a 30 dias.';
        throw new KovError(text, { nothingDone: true });
      },
      invoiceSetting: { numeroContaCartao, name: 'diaVencimentoConta', value: diaVencimento },
      tell: alertError,
    });
  return (await run(change)) === true;
}
