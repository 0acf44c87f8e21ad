/*
 * Plays the bank's side of consortium bids for the sandbox. Simulating and offering share one
 * check of the quota's state and limits, but only offering stores the bid and puts its decision on
 * the bank's clock. When that moment comes, the bid is paid or rejected, its state is set, and the
 * customer is notified. Amounts are calculated in cents and converted to reais in the answers. The
 * last assembly's results combine bids won by the sandbox's customers with a few fixed ones.
 */
import { capitalizeWords } from '@/core/text';
import {
  ANY,
  answer,
  type Bank,
  CATEGORIES,
  cents,
  consortium,
  notify,
  ofAllHolders,
  reais,
  refusalOf,
  refuse,
  wireDay,
} from '@/sandbox';
import { getBidQuota, getLastAssembly, offerBid, simulateBid } from '../operations';
import type { QuotaKey } from '../records';
import { assembliesOf, assetOf, findQuota, GROUPS, groupOf, type HeldQuota } from '../sandbox';

const { afterBid, instalmentOf, isSuspended, monthsLeft, settlementOf } = consortium;

/** In per cent of the credit. */
const LEAST_BID = 10;
/** The sandbox's assembly decides shortly after a bid. */
const DECISION_SECONDS = 20;

/**
 * The limits are in cents. A credit of 1 000 000 gives a least bid of 100 000, and the most is the
 * remaining debt or the credit, whichever is lower. With a debt of just 60 000, the least bid
 * drops to 60 000 too, so that the range never turns upside down.
 */
const limitsOf = (quota: HeldQuota) => {
  const credit = cents(assetOf(quota).valorBem);
  const [least, most] = [Math.round((credit * LEAST_BID) / 100), Math.min(settlementOf(quota), credit)];
  return { least: Math.min(least, most), most, credit };
};

/** What the assembly has decided, and what customers read about it. */
const RESULTS = {
  CONTEMPLADO: ['Sua cota foi contemplada', 'Seu lance venceu, e a carta de crédito já pode ser usada.'],
  NAO_CONTEMPLADO: ['Seu lance não venceu', 'Nada saiu da sua conta. Você pode dar outro na próxima assembleia.'],
  SEM_SALDO: ['Seu lance não foi pago', 'Ele venceu, mas faltou saldo na conta. Nada foi debitado.'],
} as const;

function decide(bank: Bank, quota: HeldQuota, bid: consortium.Bid): keyof typeof RESULTS {
  // Since the bid, an instalment may have been missed.
  if (isSuspended(quota) || bid.percent < groupOf(quota).lowestBid) return 'NAO_CONTEMPLADO';
  // Paying is part of deciding: unless payBid is refused, the money has moved when this returns.
  // So it comes after the other checks, and must run once per bid.
  return refusalOf(() => bank.payBid(quota, bid)) ? 'SEM_SALDO' : 'CONTEMPLADO';
}

function award(bank: Bank, quota: HeldQuota, bid: consortium.Bid) {
  // A later bid for the same assembly replaces this one in the list, but the former timer still
  // fires. The comparison is by identity, so the replaced bid ends here without being paid.
  if (!quota.bids.includes(bid)) return;
  bid.state = decide(bank, quota, bid);
  if (bid.state === 'CONTEMPLADO') consortium.award(quota, bid);
  const [titulo, mensagem] = RESULTS[bid.state];
  notify(bank, quota.payments.owner, {
    ...CATEGORIES.notice,
    titulo,
    mensagem: `Consórcio ${capitalizeWords(quota.goods)}. ${mensagem}`,
    opens: { opr: 'ConsortiumQuotas' },
    about: quota.payments,
  });
}

const bidFields = { codigoGrupo: ANY, codigoCota: ANY, valorLanceOfertado: ANY, percentualLanceOfertado: ANY };

/**
 * Returns the amount in cents, or refuses. The quota's state is checked before the amount: a quota
 * that already has its letter or is suspended can't bid at all.
 */
function checkBid(quota: HeldQuota, { valorLanceOfertado }: { valorLanceOfertado: number }) {
  const amount = cents(valorLanceOfertado);
  const { least, most } = limitsOf(quota);
  if (quota.letter || isSuspended(quota)) throw refuse(422, 'Esta cota não pode dar lance');
  if (amount < least || amount > most) throw refuse(422, 'O lance está fora dos limites do grupo');
  return amount;
}

export const answers = [
  answer(getBidQuota, ({ bank, customer, body }) => {
    const quota = findQuota(customer, body as QuotaKey);
    const { least, most, credit } = limitsOf(quota);
    const [next] = assembliesOf(bank, groupOf(quota)).coming;
    // Percentages keep four decimals: 100 000 of 1 000 000 cents gives 100 000 / 1e4 = 10. The
    // highest one is rounded down, so that it doesn't stand for more than the real limit.
    return {
      codigoGrupo: quota.group,
      codigoCota: quota.number,
      textoBem: quota.goods,
      valorBem: assetOf(quota).valorBem,
      valorParcela: reais(instalmentOf(quota)),
      valorMinimoLance: reais(least),
      valorMaximoLance: reais(most),
      percentualMinimoLanceLivre: Math.round((1e6 * least) / credit) / 1e4,
      percentualMaximoLanceLivre: Math.floor((1e6 * most) / credit) / 1e4,
      valorSaldoDevedor: reais(settlementOf(quota)),
      valorLanceFixo: reais(Math.round((credit * groupOf(quota).fixedBid) / 100)),
      numeroAssembleia: next.number,
      dataAssembleia: wireDay(next.date),
    };
  }),
  answer(
    simulateBid,
    ({ customer, body }) => {
      const quota = findQuota(customer, body);
      const { instalment, months } = afterBid(quota, checkBid(quota, body));
      return {
        valorParcelaInicio: reais(instalmentOf(quota)),
        quantidadePrazoGrupoConsorcio: monthsLeft(quota),
        valorPeriodicidadeParcelaAbaterValor: reais(instalment),
        quantidadePrazoPeriodicidadePrazo: months,
      };
    },
    { fields: { ...bidFields, codigoModoSimulacao: ANY } },
  ),
  answer(
    offerBid,
    ({ bank, customer, body }) => {
      const quota = findQuota(customer, body);
      const amount = checkBid(quota, body);
      // The strict comparison needs a number in the request. An assembly that is no longer among
      // the coming ones isn't found, and the offer is refused.
      const assembly = assembliesOf(bank, groupOf(quota)).coming.find(({ number }) => number === body.numeroAssembleia);
      if (!assembly) throw refuse(422, 'Esta assembleia já aconteceu');
      // Calculated again from the checked amount; the percentage in the request isn't used.
      const percent = (100 * amount) / cents(assetOf(quota).valorBem);
      const { number, date } = assembly;
      const bid: consortium.Bid = { assembly: number, date, amount, percent, lowers: body.codigoAbatimento, state: 'OFERTADO' };
      // A quota has one bid per assembly. The new one goes last, where getLastAssembly looks for
      // it, and bids for other assemblies stay.
      quota.bids = [...quota.bids.filter((each) => each.assembly !== number), bid];
      const soon = bank.clock.now().getTime() + DECISION_SECONDS * 1000;
      // Decides at the assembly's date, or 20 seconds from now if that is later.
      bank.clock.at(new Date(Math.max(soon, date.getTime())), () => award(bank, quota, bid));
    },
    { fields: { ...bidFields, numeroAssembleia: ANY, codigoAbatimento: ANY } },
  ),
  answer(getLastAssembly, ({ bank, body }) => {
    const group = GROUPS.find(({ code }) => code === Number(body.codigoGrupo));
    if (!group) throw refuse(404, 'Grupo não encontrado');
    const { last, coming, left } = assembliesOf(bank, group);
    // Looks at the latest bid of each quota. One without bids has undefined here and fails the
    // comparison with the assembly's number.
    const bids = Object.values(bank.customers)
      .flatMap((customer) => ofAllHolders(customer, ({ quotas }) => quotas))
      .map((quota) => ({ quota, bid: quota.bids.at(-1) }))
      .filter(({ quota, bid }) => quota.group === group.code && bid?.assembly === last.number && bid.state === 'CONTEMPLADO')
      .map(({ quota, bid }) => ({ numeroCota: quota.number, percentualLance: bid?.percent ?? 0 }));
    // Adds three winners from outside the sandbox's customers. A lowestBid of 20 gives 20, 24 and
    // 36.5 per cent.
    if (group.lowestBid)
      bids.push(
        { numeroCota: 211, percentualLance: group.lowestBid },
        { numeroCota: 160, percentualLance: group.lowestBid + 4 },
        { numeroCota: 84, percentualLance: group.lowestBid + 16.5 },
      );
    // The ascending order matters, because the answer takes the lowest bid from the start and the
    // highest from the end. Without bids, both are undefined.
    bids.sort((one, other) => one.percentualLance - other.percentualLance);
    return {
      assembleiaSelecionada: last.number,
      dataAssembleia: wireDay(last.date),
      realizadas: last.number,
      aRealizar: left,
      totalContemplacoes: bids.length + 2,
      totalContemplacoesPorLance: bids.length,
      totalContemplacoesPorSorteio: 2,
      menorLance: bids.at(0),
      maiorLance: bids.at(-1),
      assembleiasDisponiveis: coming
        .slice(0, 5)
        .map(({ number, date }) => ({ numero: number, mes: date.getMonth() + 1, ano: date.getFullYear() })),
    };
  }),
];
