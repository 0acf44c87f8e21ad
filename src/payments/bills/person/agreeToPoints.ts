import { KovError } from '@/core/errors';
import { type Cents, Money } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { type PaymentSource, writePoints } from '@/journeys/source';
import { run } from '@/journeys/task/run';
import { requestProgramaPontosData } from './operations';

/** Shows the price in points. Returns the option if the customer has enough points and agrees. */
export async function agreeToPoints(option: PaymentSource, amount: Cents): Promise<PaymentSource | undefined> {
  const terms = await run(async () => {
    if (amount <= 0) throw new KovError('Volte e digite o valor para ver quantos pontos ele custa.');
    const { saldoPontos, pontosNecessarios } = await requestProgramaPontosData({ valor: Money.format(amount) });
    const text = `Esta conta custa ${writePoints(pontosNecessarios)}, e você tem ${writePoints(saldoPontos)}.`;
    if (saldoPontos < pontosNecessarios) throw new KovError(`${text} Escolha outra forma de pagamento.`);
    return text;
  });
  const agrees = terms && (await ask({ title: 'Pagar com pontos?', text: terms, yes: 'Usar meus pontos', no: 'Agora não' }));
  return agrees ? option : undefined;
}
