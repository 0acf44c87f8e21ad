/*
 * Answers the two balance requests from the sandbox's sources and planned lines. Both start from
 * `balanceOf`, so for the same banks the expected balance differs from the current one only by
 * what is planned. Sums are made in cents and converted to reais in the answer.
 */
import { ANY, answer, type MenuEntry, reais, sumOf } from '@/sandbox';
import { plannedIn } from '../books/sandbox';
import { dayOf, KOVARA, type Source, sourcesIn, stampOf } from '../books/sources/sandbox';
import { fetchBalanceFutureEvents, fetchBalances } from './operations';

export const menu: MenuEntry[] = [
  {
    group: 'Minhas finanças',
    place: 5,
    text: 'Extrato multibanco',
    screen: 'EventsStatement',
    description: 'Todos os seus bancos juntos',
  },
];

/**
 * A source without an account counts as 0.
 */
const balanceOf = (sources: Source[]) => sources.reduce((sum, { account }) => sum + (account?.balance ?? 0), 0);

export const answers = [
  answer(
    fetchBalances,
    (visit) => {
      const sources = sourcesIn(visit, visit.body.listaInstituicaoFinanceira);
      // Leaves out sources without an account. Building new pairs with `flatMap` also tells the
      // type checker that `account` is set from here on.
      const accounts = sources.flatMap(({ account, institution }) => (account ? [{ account, institution }] : []));
      // An account number such as "12345-6" is split in two: `parseInt` stops at the hyphen and
      // gives 12345, and the part after it, "6", is the check digit. Leading zeros are lost in the
      // numeric fields.
      return {
        quantidadeRegistroConta: accounts.length,
        listaContaOpenbanking: accounts.map(({ account: { branch, number, balance }, institution }) => ({
          nomeInstituicaoParticipante: institution.name,
          codigoInstituicaoParticipante: institution.code,
          numeroMarcaParticipanteOpenbanking: institution.brand,
          codigoAgenciaDetentorConta: Number.parseInt(branch, 10),
          codigoContaTitular: Number.parseInt(number, 10),
          digitoVerificadorContaTitular: number.split('-')[1],
          valorSaldoDisponivelComAplicacao: reais(balance),
        })),
        valorSaldoTotalOpenbanking: reais(balanceOf(sources)),
        timestampAtualizacaoSaldoOpenbanking: stampOf(visit.bank.clock.now()),
      };
    },
    { fields: { listaInstituicaoFinanceira: ANY } },
  ),
  answer(
    fetchBalanceFutureEvents,
    (visit) => {
      const { endDate, listaInstituicaoParticipante: banks } = visit.body;
      // The planned lines are counted from today, whatever `startDate` says, because they are
      // added to today's balance.
      const planned = plannedIn(visit, { dataInicio: dayOf(visit.bank.clock.now()), dataFim: endDate }, banks);
      const here = sumOf(planned.filter(({ source }) => source?.institution === KOVARA));
      // Taking the rest by subtraction makes both parts add up to the full sum. A planned line
      // without a source therefore counts as elsewhere.
      const elsewhere = sumOf(planned) - here;
      // Amounts are sent without a sign, and the letter gives the direction: -30000 cents become
      // 300 with "D", and zero gets "C". `expectedTotal` puts the sign back.
      return {
        valorTransacaoKovara: reais(Math.abs(here)),
        codigoNaturezaContabilTransacaoKovara: here < 0 ? ('D' as const) : ('C' as const),
        valorTransacaoOpenFinance: reais(Math.abs(elsewhere)),
        codigoNaturezaContabilTransacaoOpenFinance: elsewhere < 0 ? ('D' as const) : ('C' as const),
        valorSaldoPrevisto: reais(balanceOf(sourcesIn(visit, banks)) + sumOf(planned)),
      };
    },
    { fields: { startDate: ANY, endDate: ANY, listaInstituicaoParticipante: ANY } },
  ),
];
