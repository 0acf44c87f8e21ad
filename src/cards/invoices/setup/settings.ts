import { flag } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { type Card, changeCard, commandCards, debitAnswer } from '../../store';
import { requestModifyShippingMethod } from './operations';

// After a failed change, the switch simply stays where it was.
const QUIET = { isQuiet: true };

const agrees = (title: string, news: string, yes = 'Confirmar') =>
  ask({ title, text: `${news} a partir do próximo fechamento da fatura.`, yes, no: 'Cancelar' });

export async function setAutomaticDebit(card: Card, on: boolean) {
  const news = `O débito automático será ${on ? 'autorizado' : 'desabilitado'}`;
  return (await agrees('Débito automático', news, debitAnswer(on))) && changeCard(card, 'automaticDebit', on, QUIET);
}

export const setPrintedInvoice = async ({ numeroContaCartao }: Card, on: boolean) =>
  (await agrees('Forma de envio da fatura', `A fatura impressa será ${on ? 'gerada' : 'inibida'}`)) &&
  commandCards({
    ...QUIET,
    name: 'printedInvoice',
    send: () =>
      requestModifyShippingMethod({
        numeroContaCartao: String(numeroContaCartao),
        indicadorEmissaoExtratoFatura: flag(on),
      }),
    invoiceSetting: { numeroContaCartao, name: 'indicadorEmissaoExtratoFatura', value: flag(on) },
  });
