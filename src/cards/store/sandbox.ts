/*
 * Plays the bank for the card requests, using the sample customers' own objects as its state. A
 * request for the list goes from `answers` through `accountOf` to `recordOf`, which builds one
 * record for each listed plastic, and `summaryOf` adds the invoice. Changes are written into the
 * same cards and plastics, so the next list shows them without further bookkeeping. Whatever
 * depends on time takes `now` from the bank's clock, so that tests can move it.
 */
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { flag, isYes } from '@/core/text';
import {
  ANY,
  answer,
  type Card,
  type Customer,
  formatCents,
  type Invoice,
  invoicesOf,
  isBeingReplaced,
  isUsedUp,
  overdueInvoicesOf,
  owedIn,
  type Plastic,
  reais,
  refuse,
  setAutomaticDebit,
  spendableOn,
  spentWith,
  usedOf,
} from '@/sandbox';
import { CardBrand, CardKindCode } from '../codes';
import { CARD_PICTURE } from '../pages/picture';
import {
  type CardAccountRecord,
  type CardRecord,
  type InvoiceSummary,
  requestCardData,
  requestCardTemporaryBlock,
  requestCardUnblock,
  requestDisableCardForWordWideUse,
  requestEnableCardForWorldWideUse,
  requestModifyOptionAutomaticDebit,
} from './operations';

/** The answer to a successful change. */
export const DONE = { centralCartoesV2: { indicadorEfetivacaoTransacao: 'S' } };

/**
 * Ids are text here, but accounts go out as numbers, so the argument is turned into text first: 7
 * finds the card with id "7". It throws instead of returning undefined, so callers needn't check,
 * and it searches this customer's cards only.
 */
export function cardOfAccount({ cards }: Customer, numeroContaCartao: string | number): Card {
  const card = cards.find(({ id }) => id === String(numeroContaCartao));
  if (!card) throw refuse(422, 'Cartão não encontrado');
  return card;
}

/**
 * A card is a plastic itself, so the search covers each card along with its extras. The result is
 * the live object and not a copy, which is what lets `setting` change it.
 */
export function plasticOf({ cards }: Customer, numeroPlastico: string | number): Plastic {
  const plastic = cards.flatMap((card) => [card, ...card.extras]).find(({ number }) => number === String(numeroPlastico));
  if (!plastic) throw refuse(422, 'Cartão não encontrado');
  return plastic;
}

/** Each sample card has a card type of its own. */
export const modalityOf = (card: Card) => Number(card.id) % 1000;

export const canBeUpgraded = (card: Card) => card.name === 'Kovara Ouro';

/**
 * Members that replace those of the card when spread last in `recordOf`, because a virtual card
 * has limits of its own. A plastic without terms gets an empty object, which leaves the card's
 * values alone.
 */
function virtualMembers(card: Card, plastic: Plastic, now: Date): Partial<CardRecord> {
  if (!plastic.terms) return {};
  const { nickname, limit, purchaseLimit, purchases, expires, recurs } = plastic.terms;
  const used = spentWith(card, plastic);
  // A virtual card can't spend more than the card behind it. With a limit of 50000, 20000 used and
  // 10000 spendable on the card, 10000 is available and not 30000. Once it is used up, or spending
  // exceeds its limit, the result is 0 and never negative.
  const available = isUsedUp(card, plastic) ? 0 : Math.max(0, Math.min(limit - used, spendableOn(card, now)));
  return {
    nomeApelidoCartaoVirtual: nickname,
    dataValidadePlastico: DateUtil.format(expires, 'DD.MM.YYYY'),
    valorLimiteCartao: formatCents(limit),
    valorLimiteUtilizado: formatCents(used),
    valorLimiteDisponivel: formatCents(available),
    valorMaximoTransacao: formatCents(purchaseLimit),
    quantidadeLimiteTransacao: purchases,
    indicadorCartaoRecorrente: flag(recurs),
    dataBasePeriodicidade: '',
  };
}

/**
 * Without a third argument it describes the card's own plastic. The number, the block, contactless
 * payment and use abroad come from the plastic, while the limits, the brand and the invoice
 * settings come from the card and are the same for its extras.
 */
export function recordOf(card: Card, now: Date, plastic: Plastic = card): CardRecord {
  // A limit of 0 marks a card without credit. It then sends no limits and no due day, and "N" for
  // everything about invoices, which is what `hasCredit` looks at.
  const onCredit = flag(card.limit > 0);
  // Automatic debit is offered only if there is credit and an account to debit. A customer without
  // accounts gets branch 0.
  const hasAccount = card.owner.accounts.length > 0;
  return {
    numeroPlastico: plastic.number,
    quatroUltimosDigitosCartao: plastic.ending,
    nomePersonalizadoPortador: card.holder.name,
    numeroSequencialTitularidadePortador: 1,
    codigoModalidadeCartao: modalityOf(card),
    codigoSubModalidade: 1,
    nomeSubModalidade: card.name,
    codigoPrefixoAgencia: Number.parseInt(card.owner.accounts[0]?.branch ?? '0', 10),
    siglaMarca: CardBrand[card.brand],
    bandeiraCartao: card.brand,
    // Only some of the sample cards have a picture.
    urlDaImagemCartao: card.brand === 'ELO' ? `${CARD_PICTURE}?codigoModalidade=${modalityOf(card)}` : undefined,
    codigoTipoClassificacaoCartao: card.limit ? 1 : CardKindCode.YOUTH,
    ...(card.limit > 0 && {
      diaVencimentoConta: card.dueDay,
      valorLimiteCartao: formatCents(card.limit),
      valorLimiteUtilizado: formatCents(usedOf(card)),
      valorLimiteDisponivel: formatCents(spendableOn(card, now)),
    }),
    codigoEstadoIndicadorSemContato: Number(plastic.isContactless),
    indicadorBloqueioProvisorio: flag(plastic.isBlocked),
    indicadorHabilitacaoExterior: flag(plastic.worksAbroad),
    indicadorPendenciaLiberacao: flag(plastic.awaitsRelease),
    indicadorEmissaoExtratoFatura: flag(card.invoiceDelivery === 2),
    codigoTipoServicoEnvio: card.invoiceDelivery,
    indicadorDebitoContaCorrente: flag(card.isDebitedAutomatically),
    indicadorDebitoAutomatico: flag(card.limit > 0 && hasAccount),
    indicadorNovoOpcaoDebitoContaCorrente: card.brand === 'ELO',
    indicadorSegundaViaCartao: 'S',
    indicadorPagarComCelular: 'S',
    indicadorRastrearEnvioCartao: 'S',
    indicadorPagamentoQRCode: onCredit,
    indicadorUpgradeCartao: flag(canBeUpgraded(card)),
    indicadorPagarFatura: onCredit,
    indicadorParcelamentoFatura: onCredit,
    indicadorReceberFaturaPorEmail: onCredit,
    indicadorContestarCompras: onCredit,
    indicadorCartaoPersonalizado: onCredit,
    indicadorCartaoAdicional: onCredit,
    ...virtualMembers(card, plastic, now),
  };
}

/**
 * States without an entry are shown as "Fatura fechada" by `summaryOf`, so a new state needs a
 * heading here unless that text suits it.
 */
const headings: Partial<Record<Invoice['state'], string>> = {
  ABERTA: 'Fatura aberta',
  VENCIDA: 'Fatura vencida',
  'PGTO PARCIAL': 'Fatura paga parcialmente',
  'PGTO ABAIXO MIN': 'Fatura paga abaixo do mínimo',
};

/**
 * Describes the first invoice that isn't paid, so it relies on `invoicesOf` listing the oldest
 * first. If all are paid, the account has no `infoFatura`.
 */
function summaryOf(card: Card, now: Date): InvoiceSummary | undefined {
  const next = invoicesOf(card, now).find(({ state }) => state !== 'PAGA');
  if (!next) return undefined;
  // The new invoice isn't due yet, but contains what wasn't paid of the former ones.
  const isBehind = next.state === 'FECHADA' && overdueInvoicesOf(card, now).length > 0;
  // The state and the heading can speak of the former invoice while the amount and the date are
  // those of the new one. An invoice counts as due until a full day after `due`: with 10/06 it
  // still says "Vence" on that day, and "Venceu" from the next one on.
  return {
    valorSaldoFatura: formatCents(owedIn(next)),
    codigoEstadoFatura: isBehind ? 'VENCIDA' : next.state,
    descricaoVencimentoFatura: isBehind ? 'Fatura anterior vencida' : (headings[next.state] ?? 'Fatura fechada'),
    descricaoDiaVencimentoFatura: `${now >= shift(next.due, 1, 'd') ? 'Venceu' : 'Vence'} em ${DateUtil.format(next.due, 'DD/MM')}`,
  };
}

/**
 * Takes the latest invoice that has closed, paid or not. Before the first closing it returns
 * undefined, which adds nothing when spread.
 */
function lastDueOf(card: Card, now: Date) {
  const last = invoicesOf(card, now).findLast(({ closes }) => closes <= now);
  return last && { dataVencimentoUltimaFatura: DateUtil.format(last.due, 'YYYY-MM-DD') };
}

/** Another card can only be ordered for the same account once this one has arrived. */
const whileReplaced = { indicadorUpgradeCartao: 'N', indicadorCartaoPersonalizado: 'N' };

/**
 * The card is listed in one group only, digital or main. The order of the spreads matters:
 * `whileReplaced` comes last to overrule what `recordOf` says about upgrades and personalised
 * cards. Extras of other kinds than virtual aren't listed.
 */
const accountOf = (card: Card, now: Date): CardAccountRecord => ({
  numeroContaCartao: Number(card.id),
  nomeModalidade: `${card.name} ${card.brand}`.toUpperCase(),
  nomeComercial: card.name,
  nomeSegmentoBandeira: card.limit ? 'Crédito' : 'Débito',
  codigoProduto: 9,
  infoFatura: summaryOf(card, now),
  [card.isDigital ? 'cartoesDigitais' : 'cartoesPrincipais']: [
    { ...recordOf(card, now), ...lastDueOf(card, now), ...(isBeingReplaced(card, now) && whileReplaced) },
  ],
  cartoesVirtuais: card.extras.filter(({ kind }) => kind === 'virtual').map((plastic) => recordOf(card, now, plastic)),
});

const key = { numeroContaCartao: ANY, numeroPlastico: ANY };

/**
 * Answers one switch by copying `state` into the plastic. The cast is possible because the handler
 * reads only `numeroPlastico`, which both kinds of request have. Requests about use abroad also
 * carry the card type, hence the additional field.
 */
const setting = (operation: typeof requestCardUnblock | typeof requestEnableCardForWorldWideUse, state: Partial<Plastic>) =>
  answer(
    operation as typeof requestCardUnblock,
    ({ customer, bank, body }) => {
      const plastic = plasticOf(customer, body.numeroPlastico);
      // Compares with `false` because `isBlocked` is undefined in the switches for use abroad,
      // which must still work for a compromised plastic.
      if (state.isBlocked === false && plastic.isCompromised) {
        // Compares objects, so it holds only if the plastic is the card itself. An extra gets the
        // advice to ask for another one.
        const isComing = customer.cards.some((card) => card === plastic && isBeingReplaced(card, bank.clock.now()));
        throw refuse(422, 'Outra pessoa pode ter os dados deste cartão', {
          providencia: isComing
            ? 'O novo cartão já está a caminho.'
            : `Peça ${plastic.kind === 'main' ? 'a segunda via' : 'outro'} para voltar a comprar.`,
        });
      }
      // Comes after the refusal, so that a refused request leaves the plastic as it was.
      Object.assign(plastic, state);
      return DONE;
    },
    { fields: 'worksAbroad' in state ? { ...key, codigoModalidade: ANY } : key },
  );

export const answers = [
  answer(requestCardData, ({ customer: { cards }, bank }) => {
    // Read once, so that the totals and all accounts describe the same moment.
    const now = bank.clock.now();
    const limit = cards.reduce((sum, card) => sum + card.limit, 0);
    const available = cards.reduce((sum, card) => sum + spendableOn(card, now), 0);
    // False if no card has credit, and then the spread below leaves the shared limits out instead
    // of sending zeros.
    const limits = limit > 0 && {
      limiteUnico: reais(limit),
      limiteUnicoDisponivel: reais(available),
      limiteUnicoUtilizado: reais(cards.reduce((sum, card) => sum + usedOf(card), 0)),
    };
    return { centralCartoesV2: { contasCartao: cards.map((card) => accountOf(card, now)), ...limits } };
  }),
  setting(requestCardTemporaryBlock, { isBlocked: true }),
  setting(requestCardUnblock, { isBlocked: false }),
  setting(requestEnableCardForWorldWideUse, { worksAbroad: true }),
  setting(requestDisableCardForWordWideUse, { worksAbroad: false }),
  answer(
    requestModifyOptionAutomaticDebit,
    ({ customer, bank, body }) => {
      const isDebitedAutomatically = isYes(body.indicadorDebitoContaCorrente);
      // Looks up the card by account and not by plastic, because all plastics of an account share
      // one invoice.
      setAutomaticDebit(cardOfAccount(customer, body.numeroContaCartao), { isDebitedAutomatically }, bank.clock.now());
      return DONE;
    },
    { fields: { numeroContaCartao: ANY, indicadorDebitoContaCorrente: ANY } },
  ),
];
