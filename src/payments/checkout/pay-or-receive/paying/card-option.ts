/*
 * Finds out what an amount costs when it is paid by card. `retrieveCardOption` collects the
 * customer's card numbers and sends them with the receiver's account and the amount.
 * `fillOptionCard` then takes the total and the help text from the answer. If there is no card
 * account or no price, both throw a `KovError` with a text for the customer.
 */
import { requestCardCentralData } from '@/cards';
import { KovError } from '@/core/errors';
import type { Cents } from '@/core/text';
import { type CardTransferAnswer, listConfirmTransferCardToAccount, type RequestToPay } from './operations';
import { centsOf } from './options';

const NO_PRICE = 'Não foi possível calcular o valor no cartão. Tente de novo ou escolha outra forma de pagamento.';

/** `reason` is for error reports, `text` for the customer. */
const failure = (reason: string, text: string) => new KovError(text, { errorCode: reason });

export function fillOptionCard(answer?: CardTransferAnswer) {
  if (!answer?.list?.length) throw failure('paymentInfo incorreto', NO_PRICE);
  // The answer can have several entries, but only the first one sets the price.
  const { parametros = [] } = answer.list[0];
  // The second parameter must have a value even if another one is named `valor`, and it is the
  // price if none is. With `numeroCartao`, `valor` and `textoAjuda` in this order, both are the
  // same entry.
  const cardValue = parametros[1]?.valor;
  if (!cardValue) throw failure('cardValueOrRequire null', NO_PRICE);
  // Turns null into undefined, so a missing key and a null value are treated alike.
  const named = (key: string) => parametros.find(({ chave }) => chave === key)?.valor ?? undefined;
  // The answer also contains a card number, which isn't needed here.
  return { amountCharged: centsOf(named('valor') ?? cardValue), helpText: named('textoAjuda') };
}

/** The costs of paying this amount (in cents) by card. */
export async function retrieveCardOption({ dstClientInfo, identifier }: RequestToPay, cents: Cents) {
  const { contasCartao = [] } = await requestCardCentralData();
  if (contasCartao.length === 0)
    throw failure('paymentInfo null', 'Você não tem cartão de crédito Kovara. Escolha outra forma de pagamento.');
  const answer = await listConfirmTransferCardToAccount({
    dependenciaDestino: dstClientInfo.agency,
    numeroContratoDestino: dstClientInfo.account,
    valor: String(cents),
    dataTransferencia: '0000000',
    quantidadeParcelas: 1,
    opcaoData: 1,
    tipoCartao: 1,
    prazo: 0,
    // Some customers only have a digital card.
    listaCartoes: contasCartao.flatMap(({ cartoesPrincipais = [], cartoesDigitais = [] }) =>
      [...cartoesPrincipais, ...cartoesDigitais].flatMap(({ numeroPlastico: number }) => (number ? String(number) : [])),
    ),
    dataCriacao: identifier.date,
    identificadorTrans: identifier.sequential,
  });
  return fillOptionCard(answer);
}
