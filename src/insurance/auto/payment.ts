/*
 * Loads what the payment step of a car quote offers: the payment methods, their instalment plans,
 * and the lists of brands and issuers for a card of another bank. loadAutoPayment fetches the
 * forms of payment and the customer's cards once. The plans function that it returns then filters
 * and converts the fetched instalments, so a change of method needs no new request. The brand and
 * issuer lists are different: they are only requested when their functions are called.
 */
import { orFailure } from '@/core/query';
import { Money, writeMoney } from '@/core/text';
import {
  type InstalmentPlan,
  maskCreditCard,
  ownAccount,
  type PaymentMethod,
  type PaymentOptions,
  type PremiumSource,
} from '../quote/payment/payment';
import { type AutoDraft, cotacaoOf, tagsSegAuto } from './draft';
import { formOfPaymentConsultRequest, listarItensParametroSeguridadeRequest, listPlasticRequest } from './operations';
import { PAYMENT_CODES, type WireCard, type WireInstalment } from './records';

/** The insurer's code for payment by card. */
const CARD_CHARGE = 8;
const [CARD_BRANDS, CARD_ISSUERS] = [1343, 1358];

/**
 * Three instalments of 100 with a first payment of 120 become the payments 120, 100, 100. If the
 * first payment is 0, all three are 100.
 */
export function instalmentPlan(item: WireInstalment): InstalmentPlan {
  const { codigoParcela: count, valorParcela, valorEntradaPremio } = item;
  // If valorParcela is 0, the first payment takes its place. A single payment of 500 that only
  // comes as valorEntradaPremio is thus still shown as 500.
  const amount = Money.cents(valorParcela || valorEntradaPremio);
  const first = valorEntradaPremio ? Money.cents(valorEntradaPremio) : amount;
  // Only an explicit 0 counts as free of interest. If valorJuro is absent, the label says "c/
  // juros".
  const interest = item.valorJuro === 0 ? 's/ juros' : 'c/ juros';
  // The id contains both amounts besides the count, because two plans may have the same count but
  // a different first payment.
  return {
    id: [count, first, amount].join(' '),
    label: `${count}X ${writeMoney(amount)} • ${interest} `,
    payments: [first, ...Array.from({ length: count - 1 }, () => amount)],
    item,
  };
}

/** If none has the code for this type of payment, the insurer uses other codes than we know, and decides itself what fits. */
function instalmentsFor(code: number, all: WireInstalment[]): WireInstalment[] {
  const known: number[] = Object.values(PAYMENT_CODES);
  const own = all.filter(({ codigoTipoPagamento }) => codigoTipoPagamento === code);
  // With the known codes 1 and 2, a request for 2 gets the whole list if it only has code 7, but
  // nothing if it only has code 1.
  return own.length > 0 ? own : all.filter(({ codigoTipoPagamento }) => !known.includes(codigoTipoPagamento));
}

const cardSource = (item: WireCard): PremiumSource => ({
  label: `${item.textoNomeOperadoraCartao ?? 'Cartão'} ${maskCreditCard(item.numeroPlastico)}`,
  item,
});

async function listItems(codigoTipoParametro: number) {
  const { matrizRegistro = [] } = await listarItensParametroSeguridadeRequest({ codigoTipoParametro });
  return matrizRegistro.map((each) => ({ id: String(each.matrizCodigoItem), label: each.matrizTextoDescricaoItem }));
}

export async function loadAutoPayment(draft: AutoDraft): Promise<PaymentOptions> {
  const cotacao = cotacaoOf(draft);
  // The requests don't depend on each other, so they run at the same time. Only the cards may
  // fail: an error in the forms of payment makes the whole load fail.
  const [{ listaFormaPagamento }, { data: cards, failure }] = await Promise.all([
    formOfPaymentConsultRequest({ numeroSequencialCotacao: cotacao.numeroSequencialCotacao }),
    // If the cards can't be loaded, the other types of payment are still possible.
    orFailure(listPlasticRequest({ ...cotacao, codigoCobranca: CARD_CHARGE })),
  ]);
  // Both card methods have the same code and therefore get the same instalments. Code that must
  // tell them apart has to look at the kind.
  const methods: PaymentMethod[] = [
    {
      kind: 'card',
      code: PAYMENT_CODES.card,
      name: 'Cartão de crédito Kovara',
      sources: (cards?.listaPlasticos ?? []).map(cardSource),
      tag: tagsSegAuto.KovSegAutoBTMCartaoKov,
    },
    {
      kind: 'account',
      code: PAYMENT_CODES.account,
      name: 'Débito em conta',
      sources: ownAccount(),
      asksDay: true,
      tag: tagsSegAuto.KovSegAutoBTMDebitoConta,
    },
    {
      kind: 'other card',
      code: PAYMENT_CODES.card,
      name: 'Cartão de crédito de outro banco',
      sources: [],
      tag: tagsSegAuto.KovSegAutoBTMCartaoOutrosBancos,
    },
  ];
  const instalments = listaFormaPagamento?.listaParcelas ?? [];
  return {
    methods,
    failure,
    plans: ({ code }) => instalmentsFor(code, instalments).map(instalmentPlan),
    firstPlan: () => undefined,
    otherCard: { brands: () => listItems(CARD_BRANDS), issuers: () => listItems(CARD_ISSUERS) },
  };
}
