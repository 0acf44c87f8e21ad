/*
 * Plays the bank's part for card payments in the sandbox: it answers the card operations and
 * charges the card when a Pix is paid. Quote and charge share one calculation, so the customer
 * pays the total that was shown.
 */
import { capitalizeWithExceptions, flag, writeDecimal } from '@/core/text';
import { ANY, type Answer, answer, type Bank, type Customer, cents, checkCredit, creditCardsOf, reais, refuse } from '@/sandbox';
import type { Payment } from '../../../shared/sandbox';
import { calculateCardCost, consultCardPixAuthorization, listPixCards } from './operations';

const RATE = 0.0399;
const TAX = 0.0038;
const percent = (share: number) => `${writeDecimal(share * 100)}%`;

/**
 * A missing identifier is refused just like an unknown one.
 */
function cardOf({ cards }: Customer, id?: string) {
  const card = cards.find((each) => each.id === id);
  if (!card) throw refuse(422, 'Cartão não localizado');
  return card;
}

/**
 * Works in whole cents and rounds each share by itself: 10000 gives 399 interest and 38 tax, 10437
 * in total.
 */
function costOf(amount: number) {
  const [interest, tax] = [RATE, TAX].map((share) => Math.round(amount * share));
  return { interest, tax, total: amount + interest + tax };
}

export function chargeCard(bank: Bank, { from, amount, payee, endToEndId }: Payment, cardId?: string) {
  const description = `Pix para ${capitalizeWithExceptions(payee.name)}`;
  bank.charge({ card: cardOf(from.owner, cardId), amount: costOf(amount).total, description, reference: endToEndId });
}

export const answers: Answer[] = [
  answer(consultCardPixAuthorization, ({ customer }) => ({
    indicadorAutorizadoPagamentoInstantaneo: flag(customer.mode === 'PF' && creditCardsOf(customer).length > 0),
  })),
  answer(listPixCards, ({ customer }) => ({
    listaCartao: creditCardsOf(customer).map(({ id, name, ending }) => ({
      identificadorCartao: id,
      textoPlastico: name,
      textoFinalPlastico: `Final ${ending}`,
      textoPercentualTaxaJuroMensal: `${percent(RATE)} a.m.`,
    })),
  })),
  answer(
    calculateCardCost,
    ({ body, customer, bank }) => {
      const { interest, tax, total } = costOf(cents(body.valor));
      // Checks the credit against the total with costs, so a card that covers only the Pix itself
      // is refused before any figures are shown.
      checkCredit(cardOf(customer, body.identificadorCartao), total, bank.clock.now());
      // The yearly cost compounds interest and tax over twelve months: 1.0437 to the twelfth
      // power, less one, is about 67%.
      return {
        valorJuros: reais(interest),
        valorImposto: reais(tax),
        valorFinanciado: reais(total),
        textoCustoEfetivoTotal: `${percent((1 + RATE + TAX) ** 12 - 1)} a.a.`,
      };
    },
    { fields: { identificadorCartao: ANY, valor: ANY } },
  ),
];

/**
 * isCardOffered asks for this pilot before the card approval is queried.
 */
export const pilots = ['PIX_CREDIT_CARD_PAYMENT'];
