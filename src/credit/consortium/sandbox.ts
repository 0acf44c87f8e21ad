/*
 * Holds the sandbox's segments, groups and goods, and works out from them what a customer's quota
 * looks like. A held quota refers to its group by code and to its goods by name; the lookups here
 * turn these into records. `shownQuota` then joins them with the payments, bids and purchases into
 * the record that the app receives. The state and the credit left are worked out anew each time,
 * not stored, so they follow from whatever was paid before.
 */
import { shift } from '@/core/date/shift';
import { addUp, type Bank, type Customer, cents, consortium, type MenuEntry, openDues, reais, refuse, wireDay } from '@/sandbox';
import type { Asset, Quota, QuotaKey, Segment } from './records';
import type { Payment } from './supplier/records';

const { aheadOf, instalmentOf, isSuspended, monthsLeft, owedOf, paidOf, settlementOf } = consortium;

export type HeldQuota = consortium.Quota;

export interface Group {
  code: number;
  /** The code of its segment. */
  type: number;
  /**
   * Also the number of instalments, as one is due for each month.
   */
  months: number;
  /** In per cent of the credit, for the whole duration. */
  fee: number;
  seats: number;
  /** In per cent of the credit. Bids of this size or more win. */
  lowestBid: number;
  /**
   * 0 for a group without a fixed bid.
   */
  fixedBid: number;
}

/**
 * Segment 10 gathers 1, 2 and 3. Segment 3 also has a name for the first list, so it can be found
 * both there and under 10.
 */
export const SEGMENTS: Segment[] = [
  { codigoTipoGrupoConsorcio: 10, textoTipoGrupoConsorcio: 'Veículos', segmentosAgrupados: [1, 2, 3] },
  { codigoTipoGrupoConsorcio: 1, textoTipoGrupoConsorcio: 'Automóvel' },
  { codigoTipoGrupoConsorcio: 2, textoTipoGrupoConsorcio: 'Motocicleta' },
  {
    codigoTipoGrupoConsorcio: 3,
    textoTipoGrupoConsorcio: 'Caminhão e trator',
    textoTipoGrupoConsorcioAgrupador: 'Veículos pesados',
  },
  { codigoTipoGrupoConsorcio: 4, textoTipoGrupoConsorcio: 'Imóvel' },
  { codigoTipoGrupoConsorcio: 5, textoTipoGrupoConsorcio: 'Serviços' },
];

const group = (code: number, type: number, months: number, fee: number, seats: number, lowestBid: number, fixedBid = 0) => ({
  code,
  type,
  months,
  fee,
  seats,
  lowestBid,
  fixedBid,
});
/**
 * The type must be the code of a segment above, since `segmentOf` doesn't check that it found one.
 * The last two digits of a code also count: `assembliesOf` numbers the assemblies from them.
 */
export const GROUPS: Group[] = [
  group(3021, 1, 54, 18.8, 0, 22.5),
  group(3044, 1, 84, 15, 37, 31.2, 30),
  group(3050, 1, 60, 14, 112, 0),
  group(4107, 2, 72, 12, 14, 15, 25),
  group(4112, 2, 36, 11, 48, 20),
  group(5003, 3, 100, 16, 21, 27.5),
  group(6018, 4, 180, 21, 64, 35, 30),
  group(6020, 4, 120, 19, 9, 42.8),
  group(7009, 5, 36, 17, 80, 18),
];

/**
 * Names must be unique, because quotas find their goods by name.
 */
const ASSETS: [type: number, name: string, value: number][] = [
  [1, 'AUTOMÓVEL BÁSICO', 40_000],
  [1, 'AUTOMÓVEL COMPACTO', 62_000],
  [1, 'AUTOMÓVEL FAMÍLIA', 98_000],
  [2, 'MOTOCICLETA 160', 18_000],
  [2, 'MOTOCICLETA 300', 31_000],
  [3, 'CAMINHÃO LEVE', 210_000],
  [4, 'IMÓVEL PEQUENO', 150_000],
  [4, 'IMÓVEL MÉDIO', 320_000],
  [5, 'REFORMA RESIDENCIAL', 15_000],
  [5, 'VIAGEM', 9_000],
];
/**
 * Codes follow the place in the list, from 901 on, so goods added anywhere but at the end change
 * the codes after them.
 */
export const assets = ASSETS.map(([type, textoBem, valorBem], place) => ({ type, codigoBem: 901 + place, textoBem, valorBem }));

/**
 * In cents. For 40,000 reais, a fee of 18.8% and 54 months, 4,752,000 cents give 88,000 a month.
 * With 15% and 84 months it's 4,600,000 / 84, rounded up to 54,762. The total is rounded before
 * the division, or a tiny floating-point error could raise an even result by a cent.
 */
export const instalmentIn = ({ valorBem }: Asset, { fee, months }: Group) =>
  Math.ceil(Math.round(cents(valorBem) * (1 + fee / 100)) / months);

export const segmentOf = ({ type }: Group) =>
  SEGMENTS.find(({ codigoTipoGrupoConsorcio }) => codigoTipoGrupoConsorcio === type) as Segment;

/**
 * The result isn't checked, so a quota's group must be in `GROUPS`. The same goes for its goods in
 * the next function.
 */
export const groupOf = ({ group }: HeldQuota) => GROUPS.find(({ code }) => code === group) as Group;
export const assetOf = ({ goods }: HeldQuota) => assets.find(({ textoBem }) => textoBem === goods) as Asset;

export function findQuota({ quotas }: Customer, { codigoGrupo, codigoCota }: QuotaKey): HeldQuota {
  // The key may arrive as text, so both parts are made numbers before the strict comparison.
  const found = quotas.find(({ group, number }) => group === Number(codigoGrupo) && number === Number(codigoCota));
  if (!found) throw refuse(404, 'Cota não encontrada');
  return found;
}

/** All groups meet on the day of the month on which the sandbox was started, so the first assembly is today. */
export function assembliesOf(bank: Bank, { code, months: instalments }: Group) {
  // Both days are cut to midnight, so the hour doesn't matter and an assembly that is held today
  // still counts as coming.
  const today = new Date(bank.clock.now()).setHours(0, 0, 0, 0);
  const first = new Date(new Date(bank.startedOn).setHours(0, 0, 0, 0));
  // Stands for the number of the assembly on the first day: 21 for group 3021.
  const held = code % 100;
  // Every date is counted from the first one and not from the one before, so an adjustment for a
  // short month isn't carried on to later ones.
  const after = (months: number) => ({ number: held + months, date: shift(first, months, 'M') });
  let next = 0;
  // Stops at the first assembly that isn't before today. For group 3021 on the first day that is
  // number 21, and the last one held is number 20, a month earlier. A day later, number 22 is next
  // and 53 of the 54 instalments are left.
  while (after(next).date.getTime() < today) next += 1;
  return {
    coming: Array.from({ length: 60 }, (_, months) => after(next + months)),
    last: after(next - 1),
    // Whoever joins today pays all instalments, and takes part until the last one.
    left: Math.max(0, instalments - next),
  };
}

/** What letters of credit have paid to sellers. */
export const paymentsOf = ({ records }: Customer) => records('supplier payments', (): Payment[] => []);

/** The purchases that its letter of credit has paid, or will pay once the bank has examined them. */
const purchasesWith = ({ letter, payments }: HeldQuota) =>
  paymentsOf(payments.owner).filter(
    ({ codigoEstadoSolicitacao, listaCartaCredito }) =>
      codigoEstadoSolicitacao !== 'RECUSADO' && listaCartaCredito.some(({ numeroCartaCredito }) => numeroCartaCredito === letter),
  );

/** What the quota's letter of credit can still pay. */
export function creditLeft(quota: HeldQuota): number {
  const { letter } = quota;
  if (!letter) return 0;
  // Several letters can pay for one purchase, so the parts of the others are taken out again. If
  // this letter is worth 40,000 and paid 25,000 of a purchase, 15,000 is left, whatever another
  // letter added. The result is in cents. Refused purchases don't count, so their credit can be
  // used again.
  const used = purchasesWith(quota)
    .flatMap(({ listaCartaCredito }) => listaCartaCredito)
    .filter(({ numeroCartaCredito }) => numeroCartaCredito === letter);
  return cents(assetOf(quota).valorBem) - addUp(used.map((part) => cents(part.valorUtilizadoCartaCredito)));
}

function stateOf(quota: HeldQuota) {
  // The order matters. A suspended quota is shown as such even if it has a letter, and without a
  // letter it's still in the running, whatever has been paid.
  if (isSuspended(quota)) return 'SUSPENSA';
  if (!quota.letter) return 'ATIVA';
  const isPaid = owedOf(quota) === 0;
  // With credit left, only the debt decides between the two states. Without any, the quota is
  // closed only if nothing is owed and each purchase has been paid.
  if (creditLeft(quota) > 0) return isPaid ? 'QUITADA' : 'CONTEMPLADA';
  // The letter of credit hasn't paid what the bank is still examining.
  const isUsed = purchasesWith(quota).every(({ codigoEstadoSolicitacao }) => codigoEstadoSolicitacao === 'PAGO');
  return isPaid && isUsed ? 'ENCERRADA' : 'UTILIZADA';
}

export function shownQuota(bank: Bank, quota: HeldQuota): Quota {
  const { bids, payments } = quota;
  // A bid that waits for its assembly comes first, even if it isn't the last in the list.
  // Otherwise the last one is shown with its result. Without bids, `lance` is absent.
  const bid = bids.findLast(({ state }) => state === 'OFERTADO') ?? bids.at(-1);
  const [into, asset] = [groupOf(quota), assetOf(quota)];
  const { account } = payments.payer;
  // A suspended quota shows no date for the next instalment, and neither does one with no open
  // instalments.
  const next = isSuspended(quota) ? undefined : openDues(payments).at(0);
  return {
    codigoGrupo: into.code,
    codigoCota: quota.number,
    textoTipoGrupo: segmentOf(into).textoTipoGrupoConsorcio,
    textoBem: asset.textoBem,
    valorBem: asset.valorBem,
    valorParcela: reais(instalmentOf(quota)),
    valorParcelaAntecipada: quota.insurance && reais(aheadOf(quota, instalmentOf(quota))),
    quantidadePrazoGrupo: into.months,
    quantidadeParcelaRestante: monthsLeft(quota),
    valorPago: reais(paidOf(quota)),
    valorSaldoDevedor: reais(settlementOf(quota)),
    // Nothing is left to be insured once everything is paid.
    valorSegurado: quota.insurance && owedOf(quota) > 0 ? reais(quota.insurance.amount) : undefined,
    codigoEstadoCota: stateOf(quota),
    dataProximaAssembleia: wireDay(assembliesOf(bank, into).coming[0].date),
    dataProximaParcela: next && wireDay(next.date),
    numeroAutorizacaoFaturamento: quota.letter,
    agencia: account?.branch ?? '',
    conta: account?.number ?? '',
    lance: bid && {
      numeroAssembleia: bid.assembly,
      dataAssembleia: wireDay(bid.date),
      valorLanceOfertado: reais(bid.amount),
      percentualLanceOfertado: bid.percent,
      codigoEstadoLance: bid.state,
    },
  };
}

/**
 * Opens a screen by the name it has in `consortiumScreens`, so both must change together.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Empréstimos',
    place: 45,
    text: 'Consórcio',
    description: 'Cotas, lances e carta de crédito',
    screen: 'ConsortiumQuotas',
    kinds: ['PF'],
  },
];
