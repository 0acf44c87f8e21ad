/*
 * Offers the ways to pay for a property quote and stores the chosen one. loadPropertyPayment joins
 * the insurer's payment forms with the customer's accounts, savings and cards, and returns
 * functions that load instalments when a method is looked at. Loading them for the first time
 * already registers that method in the quote. saveInstalment therefore registers the chosen method
 * again, checks that its price is still the one shown, and stores the instalment. savePayment does
 * this first and then writes the payer.
 */
import { KovError } from '@/core/errors';
import { inReais, Money } from '@/core/text';
import { writeCost } from '@/journeys/movement/cost';
import {
  accountInUse,
  type InstalmentPlan,
  kindOf,
  type PaymentKind,
  type PaymentMethod,
  type PaymentOptions,
  type PremiumSource,
  premiumSources,
  type Sources,
  savingsSource,
  whatPays,
} from '../quote/payment/payment';
import { mustHave } from '../quote/quote';
import { locatorOf, type PropertyDraft, quotationOf } from './draft';
import type { PropertyOperations } from './operations';
import { HiringErrors, type WireCard, type WireInstalment, type WirePayer, type WirePaymentPlan } from './records';

const QUOTATION_PAYMENT_CODES: Partial<Record<PaymentKind, number>> = { account: 1, card: 2, savings: 14, slip: 12 };

/** Used if the customer hasn't chosen a day. */
export const DEFAULT_DUE_DAY = 10;
/**
 * The longest list that still starts with the fewest instalments: 11 plans preselect the shortest,
 * 12 the longest.
 */
const LONG_LIST = 11;

const cardSource = (item: WireCard): PremiumSource => ({
  label: `${item.bandeira} ${item.numeroPlasticoMascarado}`,
  item,
});

function readInstalment(item: WireInstalment): InstalmentPlan {
  const { numeroQuantidadeParcela: count, valorPrimeiroParcela: first, valorProximoParcela: next, valorParcelamentoTotal } = item;
  // The first payment can differ from the others. Three instalments with 50.10 first and 50.00
  // next become 50.10, 50.00 and 50.00.
  const payments = [first, ...Array.from({ length: count - 1 }, () => next)].map((reais) => Money.cents(reais));
  const total = `Total ${inReais(valorParcelamentoTotal)}`;
  return {
    id: item.nomeIdentificadorParcela || item.nomeIndicadorParcela || '',
    label: writeCost(payments),
    payments,
    description: total,
    item,
  };
}

const instalmentCount = ({ item }: InstalmentPlan): number => item.numeroQuantidadeParcela;

/** Usually the fewest instalments. If there are many options, most customers are interested in the smallest instalments. */
export function usualInstalment(plans: InstalmentPlan[]): InstalmentPlan | undefined {
  // Sorts a copy, so the order in which the plans are shown stays the same. An empty list gives
  // undefined.
  const sorted = [...plans].sort((one, other) => one.payments.length - other.payments.length);
  return sorted.at(plans.length > LONG_LIST ? -1 : 0);
}

/** If the customer has no cards, the insurer sends an error instead of an empty list. */
const loadCreditCards = ({ consultUserCreditCards }: PropertyOperations) =>
  consultUserCreditCards().catch((error) => {
    if (error.bankText === HiringErrors.CLIENTE_SEM_CARTOES) return [];
    throw error;
  });

/**
 * Registers the payment plan in the quote and returns its instalments. Without a day the field is
 * left out altogether.
 */
const includePlan = ({ includePaymentPlan }: PropertyOperations, draft: PropertyDraft, item: WirePaymentPlan, day?: number) =>
  includePaymentPlan({
    ...locatorOf(draft),
    nomeIdentificadorPlanoPagamento: item.nomeIdentificadorPlanoPagamento,
    ...(day && { diaVencimento: day }),
  });

/**
 * The account in use stands in both when the answer has no list and when the request fails, so a
 * failure here doesn't take away payment by account.
 */
export const loadAccounts = ({ listDebitAccounts }: PropertyOperations) =>
  listDebitAccounts()
    .then(({ listaConta = accountInUse() }) => listaConta, accountInUse)
    .then(premiumSources);

const loadSources = (operations: PropertyOperations): Promise<Sources> =>
  whatPays({
    account: loadAccounts(operations),
    savings: operations.getSavingsAccount().then((savings) => savings.map(savingsSource)),
    card: loadCreditCards(operations).then((cards) => cards.map(cardSource)),
  });

/**
 * `instalments` is the number of instalments for which the customer has already seen the price. `load` loads the accounts and
 * cards that can be used for this product.
 */
export async function loadPropertyPayment(
  operations: PropertyOperations,
  draft: PropertyDraft,
  { instalments, load = loadSources }: { instalments?: number; load?: typeof loadSources } = {},
): Promise<PaymentOptions> {
  const [forms, found] = await Promise.all([operations.consultPaymentPlan(locatorOf(draft)), load(operations)]);
  // A slip needs no source. Its empty list still counts as present in the check below, so the
  // method isn't dropped.
  const sources: Sources = { ...found, slip: [] };
  const methods = forms.flatMap((item): PaymentMethod[] => {
    const { nomeFormaPagamento: name, numeroFormaPagamento: code } = item.formaPagamento;
    const kind = kindOf(QUOTATION_PAYMENT_CODES, code, name);
    const asksDay = kind === 'account' || kind === 'savings';
    // Left out are forms of an unknown kind and those whose sources are missing.
    return kind && sources[kind] ? [{ code, name, kind, sources: sources[kind], item, asksDay }] : [];
  });

  // The method last registered through plans. It is shared by the calls of this one result and
  // starts empty with each load.
  let included: WirePaymentPlan | undefined;
  return {
    methods,
    failure: found.failure,
    firstDay: DEFAULT_DUE_DAY,
    async suggestDay({ item: { mtNrCc, mtCdDepe } }) {
      const wanted = { numeroContaCorrente: mtNrCc, numeroPrefixoAgencia: mtCdDepe };
      return (await operations.getDebitSugestionDay(wanted)).numeroMelhorDiaDebito;
    },
    async plans({ item }, day) {
      // The same method again means that only the day has changed, so the instalments are
      // consulted without registering the plan anew. The comparison is by identity, so callers
      // must pass on the method objects they got from here.
      const isOtherDay = included === item;
      const offered = isOtherDay
        ? await operations.consultInstallment({
            numeroDiaVencimento: day ?? '',
            textoLocalizadoCotacao: quotationOf(draft).textLocationQuotation,
          })
        : await includePlan(operations, draft, item, day);
      // Set only after the call succeeded. A method whose registration failed is registered again
      // on the next try.
      included = item;
      return offered.map(readInstalment);
    },
    // If the customer hasn't seen a price yet, instalments is undefined and matches no plan, so
    // the usual one is taken.
    firstPlan: (plans) => plans.find((plan) => instalmentCount(plan) === instalments) ?? usualInstalment(plans),
  };
}

/**
 * A kind other than account or savings is treated as a card, so slips must be kept out by the
 * caller. The locator is added by savePayment.
 */
function writePayer({ kind }: PaymentMethod, { item }: PremiumSource): Omit<WirePayer, 'textoLocalizarCotacao'> {
  if (kind === 'account') return { numeroPrefixoAgencia: item.mtCdDepe, numeroContaCorrente: item.mtNrCc };
  if (kind === 'savings')
    return {
      numeroPrefixoAgencia: item.codigoDependenciaContaCorrenteVinculada,
      numeroContaCorrente: item.numeroContaCorrenteVinculado,
      numeroContratoOperacao: item.numeroContratoOperacao,
    };
  const card: WireCard = item;
  return {
    dataExpiracao: card.dataValidadePlastico,
    nomeGravado: card.nomePersonalizado,
    numeroCartao: card.numeroPlastico,
    numeroBandeiraCartao: card.siglaMarca,
  };
}

/** Just looking at a payment method also saves it, so the chosen one has to be saved last. */
export async function saveInstalment(operations: PropertyOperations, draft: PropertyDraft): Promise<undefined> {
  const { method, plan } = mustHave(draft.payment, 'payment');
  // The draft may still hold a day from an account chosen earlier. It mustn't be sent with a card
  // or slip.
  const day = method.asksDay ? draft.debitDay : undefined;
  const offered = (await includePlan(operations, draft, method.item, day)).map(readInstalment);
  // Registering returns a new list, so the plan is found by its number of instalments and the id
  // is taken from the new answer.
  const chosen = offered.find((each) => instalmentCount(each) === instalmentCount(plan));
  // The label is written from the payments, so a changed amount shows up here. It also stops when
  // that number of instalments is no longer offered.
  if (chosen?.label !== plan.label) throw new KovError('O parcelamento mudou. Escolha a forma de pagamento de novo.');
  await operations.setInstallment({
    textoLocalizadoCotacao: quotationOf(draft).textLocationQuotation,
    nomeIdentificadorParcela: chosen.id,
    numeroDiaVencimento: day ?? '',
  });
}

export async function savePayment(operations: PropertyOperations, draft: PropertyDraft): Promise<undefined> {
  await saveInstalment(operations, draft);
  const { method, source } = mustHave(draft.payment, 'payment');
  if (method.kind !== 'slip') await operations.setPayer({ ...locatorOf(draft), ...writePayer(method, source) });
}
