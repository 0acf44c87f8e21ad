/*
 * Answers the home's finance requests from the entries of a sandbox account. Entries are limited
 * to the requested period by comparing day texts, and groupOf then gives each a group, from which
 * the name and colour follow. Amounts stay signed cents while they are added or compared, and
 * become positive values through reais only in the answer. The events answer takes the last
 * entries of the period, as many as requested, and reverses them.
 */
import { type Account, ANY, answer, type Entry, reais } from '@/sandbox';
import { fetchEvents, fetchGroupConsumption, fetchLinkedBanks, fetchPlanning } from './operations';

const groups: Record<number, string> = {
  1: 'Alimentação',
  2: 'Moradia',
  3: 'Transporte',
  4: 'Saúde',
  5: 'Educação',
  6: 'Lazer',
  7: 'Pessoal',
  8: 'Impostos e tarifas',
  9: 'Outros',
  10: 'Recebimentos',
};

const colours: Record<number, string> = {
  1: '#B4530A',
  2: '#2F62C4',
  3: '#6B46B8',
  4: '#B8336A',
  6: '#A23BA8',
  9: '#0E6B78',
  10: '#14714A',
};

/** Sorts an entry by what it is called. */
const kinds: [RegExp, group: number][] = [
  [/mercado|padaria/i, 1],
  [/aluguel|energia|internet|financiamento|condom/i, 2],
  [/cinema/i, 6],
  [/imposto/i, 8],
];
/**
 * Money coming in is always group 10, whatever its text says. For the rest the first matching row
 * of kinds wins, so the order of the rows matters, and 9 is left for what matches none. A debit
 * described as "Padaria" gets 1.
 */
const groupOf = ({ amount, description, counterpart = '' }: Entry) =>
  amount > 0 ? 10 : (kinds.find(([words]) => words.test(`${description} ${counterpart}`))?.[1] ?? 9);

const day = (date: Date) => date.toLocaleDateString('sv'); // Swedish writes YYYY-MM-DD
/**
 * Both ends of the period are included. Comparing the texts works because YYYY-MM-DD sorts
 * alphabetically in the order of the dates.
 */
const entriesIn = ({ entries }: Account, { dataInicio, dataFim }: { dataInicio: string; dataFim: string }) =>
  entries.filter(({ date }) => day(date) >= dataInicio && day(date) <= dataFim);

const period = { dataInicio: ANY, dataFim: ANY };
const eventFields = {
  ...period,
  listaInstituicaoParticipante: ANY,
  quantidadeRegistro: ANY,
  indicadorDataContabil: ANY,
  indicadorVisualizacaoCaixa: ANY,
  indicadorVisualizacaoConsumo: ANY,
  codigoCategoria: ANY,
  codigoGrupo: ANY,
  indicadorImpostoRenda: ANY,
  codigoImpostoRenda: ANY,
  codigoNaturezaContabil: ANY,
  indicadorVisualizacaoOrcamento: ANY,
  textoFiltro: ANY,
  codigoContinuidadeTabelaInstituicaoParticipante: ANY,
};

export const answers = [
  answer(fetchLinkedBanks, () => ({
    listaInstituicao: [{ codigoInstituicaoParticipante: '999', numeroMarcaOpenBank: '1' }],
  })),
  answer(
    fetchGroupConsumption,
    ({ body, account }) => {
      // Only groups with spending get a key, so a period without debits gives an empty list.
      const totals = new Map<number, number>();
      for (const entry of entriesIn(account, body)) {
        // Subtracting a negative amount adds it: debits of -1000 and -250 in one group give 1250.
        if (entry.amount < 0) totals.set(groupOf(entry), (totals.get(groupOf(entry)) ?? 0) - entry.amount);
      }
      return {
        listaGrupo: [...totals].map(([codigoGrupo, cents]) => ({
          codigoGrupo,
          nomeGrupo: groups[codigoGrupo],
          codigoCorGrupo: colours[codigoGrupo],
          valorTotalTransacaoGrupo: reais(cents),
        })),
      };
    },
    { fields: { ...period, listaInstituicaoFinanceira: ANY } },
  ),
  answer(
    fetchEvents,
    ({ body, account }) => ({
      listaLancamento: entriesIn(account, body)
        .slice(-body.quantidadeRegistro)
        .reverse()
        .map((entry) => ({
          codigoGrupoCategoriaTransacao: groupOf(entry),
          codigoCorGrupoCategoria: colours[groupOf(entry)],
          textoDescricaoTransacao: [entry.description, entry.counterpart].filter(Boolean).join(' - '),
          valorTransacao: reais(Math.abs(entry.amount)),
          codigoNaturezaContabilTransacao: entry.amount > 0 ? 'C' : 'D',
          dataTransacao: day(entry.date),
        })),
    }),
    { fields: eventFields },
  ),
  answer(fetchPlanning, ({ account, bank }) => {
    // The month comes from the bank's clock, so it moves with the sandbox's time. A day such as
    // 2030-05-17 is cut to 2030-05, the prefix that the entries must share.
    const month = day(bank.clock.now()).slice(0, 7);
    const spent = account.entries.filter(({ date, amount }) => amount < 0 && day(date).startsWith(month));
    return { valorPrevisto: 5000, valorUtilizado: reais(spent.reduce((sum, { amount }) => sum - amount, 0)) };
  }),
];
