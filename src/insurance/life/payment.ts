/*
 * Works out how a quoted life insurance can be paid and writes the customer's choice for the
 * order. `loadLifePayment` joins the insurer's methods with the accounts, cards and savings that
 * the customer has, and offers the year in instalments or at once. Each source keeps its wire
 * record as `item`, from which `writePayment` later takes the numbers. The method's kind links the
 * two: it selects the sources first and the way of writing them afterwards.
 */
import { Money, writeMoney } from '@/core/text';
import {
  kindOf,
  type PaymentOptions,
  premiumSources,
  savingsSource,
  type WireAccount,
  type WireSavings,
  whatPays,
} from '../quote/payment/payment';
import { mustHave } from '../quote/quote';
import { type LifeDraft, quoteKeyOf, quoteOf } from './draft';
import {
  getCartoesService,
  getConstaCorrenteService,
  getConstaPoupancaService,
  getInfoCoverage,
  listPaymentMethods,
} from './operations';
import { LIFE_PAYMENT_CODES, type WireCard, type WirePayment } from './records';

type LifePaymentKind = keyof typeof LIFE_PAYMENT_CODES;

/**
 * Serves both as the plan's id and as the code sent in `codigoTipoParcelamento`, so changing it
 * changes the order.
 */
export const IN_INSTALMENTS = 'P';

const cardSource = (item: WireCard) => ({ label: `${item.textoBandeira.trim()} ${item.numeroPlasticoMascara.trim()}`, item });

export async function loadLifePayment(draft: LifeDraft): Promise<PaymentOptions> {
  const { codigoItemModalidade, codigoPessoaTitular, numeroIdadeTitular } = quoteOf(draft);
  // These requests don't depend on each other and run together. Lookups of sources go through
  // `whatPays`, which reports trouble in `failure`, but an error in the methods or prices rejects
  // the whole load.
  const [{ listaDado = [] }, sources, prices] = await Promise.all([
    listPaymentMethods(),
    whatPays({
      account: getConstaCorrenteService().then(premiumSources),
      card: getCartoesService({ codigoItemModalidade }).then((cards) => cards.map(cardSource)),
      savings: getConstaPoupancaService({ codigoPessoaContratoOperacao: codigoPessoaTitular }).then((savings) =>
        savings.map(savingsSource),
      ),
    }),
    getInfoCoverage({ ...quoteKeyOf(draft), codigoItemModalidade, codigoPessoaTitular, numeroIdadeTitular }),
  ]);
  // Sorting works in place, hence the copy.
  const methods = [...listaDado]
    .sort((one, other) => one.ordemDeApresentacao - other.ordemDeApresentacao)
    .flatMap(({ listaCodigoFormaPagamento: code, listaTextoFormaPagamento: name }) => {
      // A method is left out if its code and name match no known kind, or if there are no sources
      // for that kind.
      const kind = kindOf(LIFE_PAYMENT_CODES, code, name);
      return kind && sources[kind] ? { code, name, kind, sources: sources[kind] } : [];
    });
  const [first, next, whole] = [prices.valorParcelaEntrada, prices.valorOutroParcela, prices.valorPremioBrutoAnual].map(
    Money.cents,
  );
  // The first payment stands apart from the other eleven. With 7000 and 6580 cents, the twelve
  // come to 7000 + 11 × 6580 = 79380.
  const offered = [
    {
      id: IN_INSTALMENTS,
      label: `12x ${writeMoney(next)}`,
      payments: [first, ...Array(11).fill(next)],
      description: `Primeira parcela ${writeMoney(first)}`,
      item: prices,
    },
    { id: 'A', label: `1x ${writeMoney(whole)}`, payments: [whole], description: 'À vista', item: prices },
  ];
  return { methods, failure: sources.failure, plans: () => offered, offersFallback: true };
}

/** Cards have their own due day, and a year in advance is paid at once. */
export const needsDebitDay = ({ payment }: LifeDraft) => payment?.method.kind !== 'card' && payment?.plan.id === IN_INSTALMENTS;

/**
 * No account is written as zeros, not left out. This is the case for a card without a fallback.
 */
const accountValues = (account?: WireAccount) => ({ numberAgency: account?.mtCdDepe ?? 0, numberAccount: account?.mtNrCc ?? 0 });

/**
 * The account fields hold the fallback here, and the flag tells whether the customer named one.
 */
const getValuesCreditCard = (card: WireCard, fallback?: WireAccount) => ({
  numberCreditCard: card.numeroPlastico,
  numberCreditCardFlag: card.codigoBandeira,
  numberCreditCardMonthValid: card.mesValidadePlastico,
  numberCreditCardYearValid: card.anoValidadePlastico,
  isAcceptCreditCardReversal: Boolean(fallback),
  ...accountValues(fallback),
});

const savingsValues = (savings: WireSavings) => ({
  numberAgency: savings.codigoDependenciaContaCorrenteVinculada,
  numberAccount: savings.numeroContaCorrenteVinculado,
  numeroContratoOperacao: savings.numeroContratoOperacao,
});

export function writePayment(draft: LifeDraft): WirePayment {
  const { method, source, plan, fallback } = mustHave(draft.payment, 'payment');
  // Each writer gets the source and the fallback, but only the card's uses the second. The cast
  // relies on `loadLifePayment`, which lets through only methods of a known kind.
  const valuesOf = { account: accountValues, card: getValuesCreditCard, savings: savingsValues }[method.kind as LifePaymentKind];
  return {
    codeFormOfPayment: method.code,
    codigoTipoParcelamento: plan.id,
    descriptionFormOfPayment: source.label,
    diaDebito: needsDebitDay(draft) ? draft.debitDay : undefined,
    ...valuesOf(source.item, fallback?.item),
  };
}
