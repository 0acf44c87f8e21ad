/*
 * Plays the bank's side of contesting a purchase, with one entry in `answers` for each request in
 * operations.ts. A contestation is stored on the purchase itself, and the lists and checkNoDispute
 * read it from there. The money goes back at once through giveBack and refund, while decide is
 * handed to examine and charges the sum again on a refusal. The stored contestation must exist
 * before giveBack runs, which adds to it.
 */
import { DateUtil } from '@/core/date';
import { flag } from '@/core/text';
import {
  ANY,
  addUp,
  answer,
  type Bank,
  type Card,
  examine,
  INVOICE_PLAN,
  invoicesOf,
  LATE_CHARGE,
  latenessOf,
  openInvoices,
  type Purchase,
  paidWith,
  reais,
  refundedAccountOfCard,
  refuse,
  takePointsBack,
  writeMoney,
} from '@/sandbox';
import { approvalOf, transactionOf } from '../invoices/model/records/sandbox';
import { isContestable, purchaseOf } from '../purchases/sandbox';
import { cardOfAccount, plasticOf } from '../store/sandbox';
import {
  ContestationGroup,
  ContestationOccurrenceEnum,
  type Contested,
  fetchContestablePurchases,
  fetchContestedTransactions,
  requestContestation,
  requestContestationReasons,
  requestCvvValidation,
} from './operations';

const { FRAUD, DISAGREEMENT } = ContestationGroup;
const said = (code: number, text: string) => ({
  codigoParticularidadeMotivoOcorrencia: code,
  textoDescricaoParticularidadeMotivo: text,
});

/**
 * Shared by the list of reasons and the check in requestContestation, so that both mean the same
 * answer.
 */
const CHARGED_TWICE = 2;

const listaMotivos = [
  {
    ...said(1, 'Não reconheço esta compra.'),
    grupoContestacao: FRAUD,
    textoMensagem:
      'O nome na fatura pode ser diferente do nome da loja. Veja também se não é uma assinatura, ou a compra de alguém da família.',
  },
  {
    ...said(CHARGED_TWICE, 'A compra foi cobrada duas vezes.'),
    grupoContestacao: DISAGREEMENT,
    textoMensagem: 'Veja se as duas cobranças não são parcelas da mesma compra. Conteste apenas uma delas.',
  },
  {
    ...said(3, 'O valor cobrado está errado.'),
    grupoContestacao: DISAGREEMENT,
    textoMensagem: 'Compras no exterior variam com o câmbio. Guarde o comprovante da loja: podemos pedi-lo na análise.',
  },
  { ...said(4, 'O vendedor descumpriu o acordo.'), grupoContestacao: DISAGREEMENT },
];
const listaParticularidades = [
  said(ContestationOccurrenceEnum.DUPLICATE_CARD, 'Pode ter sido clonado'),
  said(ContestationOccurrenceEnum.NOT_DUPLICATE_CARD, 'Sem suspeita'),
];
const listaOpcoes = [
  { ...said(31, 'Está comigo'), indicadorPosseCartao: 'S' },
  said(32, 'Perdi ou foi roubado'),
  said(33, 'Nunca recebi'),
];

/**
 * In seconds: 7 × 86,400 = 604,800. Date differences are in milliseconds, hence the factor of 1000
 * in isExamined.
 */
const ANALYSIS_TAKES = 7 * 86_400;

/**
 * The limit itself is outside: after exactly 604,800,000 ms the analysis counts as over, and
 * contestedOf starts to show the result.
 */
const isExamined = ({ contestation }: Purchase, now: Date) =>
  contestation !== undefined && +now - +contestation.date < ANALYSIS_TAKES * 1000;

/** What the customer has got back may have to be charged again, which a card without credit can't be. */
export function checkNoDispute({ purchases }: Card, now: Date): void {
  // One purchase under analysis is enough to refuse. Finished contestations don't count.
  if (!purchases.some((purchase) => isExamined(purchase, now))) return;
  throw refuse(422, 'Este cartão tem uma contestação em análise', {
    providencia: 'Espere o resultado para desativar o crédito.',
  });
}

/**
 * Returns a list of one or none, so that `flatMap` drops the purchases without a contestation. The
 * result is already stored in isRefused during the analysis, but the text stays "Em análise" until
 * the time is up.
 */
function contestedOf(purchase: Purchase, now: Date): Contested[] {
  const { contestation, description, amount, date } = purchase;
  if (!contestation) return [];
  return [
    {
      numeroProtocolo: contestation.protocol,
      codigoAprovacaoTransacao: approvalOf(purchase),
      nomeEstabelecimento: description,
      valorOriginalAutorizacao: reais(amount),
      dataAutorizacao: DateUtil.format(date, 'DD.MM.YYYY'),
      textoSituacao: isExamined(purchase, now) ? 'Em análise' : contestation.isRefused ? 'Recusada' : 'Aceita',
    },
  ];
}

/** With the purchase, the customer also gets back what it has cost to pay it late or in instalments. Returns the whole amount. */
export function giveBack(card: Card, purchase: Purchase, bank: Bank): number {
  // Worked out before the first refund, which adds credits to the card.
  const { charges, financed, excused } = latenessOf(card, purchase, bank.clock.now());
  if (purchase.contestation) purchase.contestation.excused = excused;
  refund(card, purchase, bank);
  // Charges and interest aren't purchases on the card, so each is refunded as a small object of
  // its own, with 0 points.
  if (charges > 0) refund(card, { amount: charges, description: LATE_CHARGE, points: 0 }, bank);
  for (const { plan, interest } of financed) {
    // Adds to what the plan has already given back, so an earlier refund isn't lost.
    plan.interestBack = (plan.interestBack ?? 0) + interest;
    refund(card, { amount: interest, description: `Juros do ${INVOICE_PLAN.toLowerCase()}`, points: 0 }, bank);
  }
  // The sum that decide charges again on a refusal. A purchase of 300 with charges of 12 and
  // interest of 8 gives 320.
  return purchase.amount + charges + addUp(financed.map(({ interest }) => interest));
}

/** Whoever has already got one of two charges back owes the other one. */
const isSecondOf = (other: Purchase, { id, description, amount }: Purchase) =>
  other.id !== id && other.description === description && other.amount === amount && !other.contestation;

/** The customer gets the money at once, so it's charged again if the bank doesn't agree. */
function decide(card: Card, purchase: Purchase, returned: number, bank: Bank) {
  const { amount, description, instalments, anticipatedOn, contestation } = purchase;
  const opens = openInvoices(card);
  // The outcome was fixed when the request came in. This only reports it, and an acceptance moves
  // no money because the customer already has it.
  if (!contestation?.isRefused) {
    const mensagem = `Os ${writeMoney(amount)} de ${description} não voltam a ser cobrados.`;
    return { titulo: 'Sua contestação foi aceita', mensagem, opens, about: { card } };
  }
  // Keeps the number of instalments of the purchase, unless they were anticipated: then the whole
  // sum comes back as one.
  const again = { amount: returned, instalments: anticipatedOn ? 1 : instalments };
  bank.levy({ card, ...again, description: `Contestação recusada: ${description}` });
  const mensagem = `A cobrança de ${description} está certa. Os ${writeMoney(returned)} devolvidos voltam para a fatura.`;
  return { titulo: 'Sua contestação foi recusada', mensagem, opens, about: { card } };
}

/**
 * Reduces each invoice by its instalment. What has already been paid reduces the other invoices, and any rest goes to the
 * account. Without one, it stays on the card and pays for the next purchases.
 */
function refund(card: Card, purchase: Pick<Purchase, 'amount' | 'description' | 'points'>, bank: Bank) {
  const date = bank.clock.now();
  const { description: refundOf } = purchase;
  const words = { description: `Estorno ${refundOf}`, refundOf };
  let rest = purchase.amount;
  // The first pass credits each invoice with its own instalment, the second spreads the rest over
  // whatever is unpaid. With three instalments of 100 and the first invoice paid, the first pass
  // credits 100 to each of the other two, and the second looks for a place for the last 100. The
  // invoices are read again for each pass.
  for (const isOwnShare of [true, false]) {
    for (const { items, total, paid, due } of invoicesOf(card, date)) {
      // Compares objects, not ids, so callers must pass the very purchase that the card holds. For
      // charges and interest the share is 0, which leaves them to the second pass.
      const share = items.reduce((sum, item) => sum + (item.purchase === purchase ? item.amount : 0), 0);
      // Never more than is still to be returned, nor more than the invoice still has unpaid. A
      // share of 100 on an invoice with 60 unpaid gives 60, and 40 stay in `rest`.
      const amount = Math.min(isOwnShare ? share : rest, rest, total - paid);
      if (amount <= 0) continue;
      card.credits.push({ date, amount, due, ...words });
      rest -= amount;
    }
  }
  if (rest <= 0) return;
  const to = refundedAccountOfCard(card);
  const open = invoicesOf(card, date).find(({ state }) => state === 'ABERTA');
  if (to) {
    bank.move({ to, amount: rest, description: 'Estorno de compra', counterpart: card.name, meaning: 'refund', refundOf });
    takePointsBack(card, rest, purchase.points);
  } else if (open) card.credits.push({ date, amount: rest, due: open.due, ...words });
}

export const answers = [
  answer(requestContestationReasons, ({ customer, bank, body }) => {
    const { card, purchase } = purchaseOf(customer, body.codigoAprovacaoTransacao, body.dataMovimentoContaCartao);
    if (!isContestable(purchase, bank.clock.now())) return { listaMotivos: [] };
    // Virtual cards, digital cards and bracelets have no printed code, and can't be lost.
    const { kind } = paidWith(card, purchase);
    // With an empty list of options, the flow skips ContestationOptions.
    const hasCode = kind !== 'virtual' && kind !== 'bracelet' && !card.isDigital;
    return {
      listaMotivos,
      listaParticularidades,
      listaOpcoes: hasCode ? listaOpcoes : [],
      indicadorLumenoE: flag(kind === 'virtual'),
    };
  }),
  answer(requestCvvValidation, ({ customer, body }) => {
    // The card may have been replaced since the purchase.
    const used = customer.cards.flatMap((card) => card.purchases.map((purchase) => paidWith(card, purchase)));
    // Searches the plastics used for purchases first, so the code of a replaced card can still be
    // checked, and then falls back to plasticOf.
    const plastic = used.find(({ number }) => number === body.numeroPlastico) ?? plasticOf(customer, body.numeroPlastico);
    return { indicadorCvvValido: flag(plastic.code === body.cvv) };
  }),
  answer(
    requestContestation,
    ({ customer, bank, body }) => {
      const now = bank.clock.now();
      const { card, purchase } = purchaseOf(customer, body.codigoAprovacaoTransacao, body.dataMovimentoContaCartao);
      const plastic = paidWith(card, purchase);
      // Each count must match its list: two answers need a quantidadeParticularidade of 2. This
      // runs before anything is changed, so a rejected request leaves the card as it was.
      const isWhole =
        body.numeroPlasticoPortador === plastic.number &&
        body.codigoAutorizacaoTransacao === body.codigoAprovacaoTransacao &&
        body.quantidadeParticularidade === body.listaOrdemVerificacao.length &&
        body.quantidadeDescumprimentoComercial === body.textoDescumprimentoComercialOcorrencia.length;
      if (!isWhole) throw refuse(400, 'Pedido em formato inválido');
      if (!isContestable(purchase, now)) throw refuse(422, 'Esta compra não pode mais ser contestada');
      const saysTwice = body.listaOrdemVerificacao[0]?.codigoParticularidadeMotivoOcorrencia === CHARGED_TWICE;
      // Refused if no uncontested twin is left. With two equal charges of 50 from one shop,
      // contesting the first is accepted. Contesting the second then finds its twin already
      // contested and is refused.
      const isRefused = saysTwice && !card.purchases.some((each) => isSecondOf(each, purchase));
      // The year followed by the approval code: 2030 and 004512 give "2030004512". This has to
      // come before giveBack, which writes `excused` into it, and before contestedOf, which
      // returns nothing without it.
      purchase.contestation = { protocol: `${now.getFullYear()}${approvalOf(purchase)}`, date: now, isRefused };
      const returned = giveBack(card, purchase, bank);
      examine(bank, customer, ANALYSIS_TAKES, () => decide(card, purchase, returned, bank));
      // Blocks the plastic that paid for the purchase, which needn't be the card's current one. A
      // disagreement leaves it usable.
      if (body.codigoGrupoTransacao === FRAUD) Object.assign(plastic, { isBlocked: true, isCompromised: true });
      return contestedOf(purchase, now)[0];
    },
    { fields: { codigoGrupoTransacao: ANY, codigoTipoTransacao: ANY, numeroHoraTransacao: ANY, codigoInstituicaoOcorrencia: 0 } },
  ),
  answer(fetchContestedTransactions, ({ customer, bank, body }) => ({
    listaAutorizacao: cardOfAccount(customer, body.numeroContaCartao)
      .purchases.flatMap((purchase) => contestedOf(purchase, bank.clock.now()))
      .reverse(),
  })),
  answer(fetchContestablePurchases, ({ customer, bank, body }) => {
    const card = cardOfAccount(customer, body.numeroContaCartao);
    // `filter` has made a new array, so `reverse` doesn't disturb the order of the card's
    // purchases.
    const open = card.purchases.filter((purchase) => isContestable(purchase, bank.clock.now())).reverse();
    // Shown as a single entry with the full amount, whatever the number of instalments, since the
    // purchase is contested as a whole.
    return { listaTransacao: open.map((purchase) => transactionOf(card, { purchase, number: 1, amount: purchase.amount })) };
  }),
];
