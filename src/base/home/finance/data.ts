/*
 * Fetches spending and recent movements of the linked banks and turns the bank's records into what
 * the finance views draw. Both functions write their period as 'YYYY-MM-DD', treat an absent list
 * as empty and take icon and colour from the group's codes. Amounts stay in reais.
 */
import { DateUtil } from '@/core/date';
import { financialMonth, getFinancialDay } from '@/journeys/balances';
import { getGroupColor, getGroupIconNameFromGroupCode } from './categories';
import { fetchEvents, fetchGroupConsumption, type LinkedBank } from './operations';

export interface Spending {
  label: string;
  iconName: string;
  color?: string;
  /** In reais. */
  total: number;
  /** Its share of the largest one, 0 to 1. */
  value: number;
}

export interface RecentEvent {
  title: string;
  iconName: string;
  color?: string;
  day?: string;
  /** In reais, below zero when it was spent. */
  value?: number;
}

const written = (date: Date) => DateUtil.format(date, 'YYYY-MM-DD');

/** What the customer has spent in this month of theirs, the largest group first. */
export async function fetchConsumptionProfileData(banks: LinkedBank[], today = new Date()): Promise<Spending[]> {
  const { begin, end } = financialMonth(await getFinancialDay(1), today);
  const { listaGrupo = [] } = await fetchGroupConsumption({
    dataInicio: written(begin),
    dataFim: written(end),
    listaInstituicaoFinanceira: banks,
  });
  // Totals of 800, 200 and -50 become shares of 1, 0.25 and 0. If all are zero, 0 / 0 is NaN and
  // `|| 0` makes it 0. An empty list gives -Infinity here, which no entry uses.
  const largest = Math.max(...listaGrupo.map(({ valorTotalTransacaoGrupo }) => valorTotalTransacaoGrupo));
  return listaGrupo
    .map(({ nomeGrupo, codigoGrupo, codigoCorGrupo, valorTotalTransacaoGrupo: total }) => ({
      label: nomeGrupo,
      iconName: getGroupIconNameFromGroupCode(codigoGrupo),
      color: getGroupColor(codigoCorGrupo),
      total,
      value: Math.min(1, Math.max(0, total / largest || 0)),
    }))
    .sort((a, b) => b.value - a.value);
}

const DAYS_BACK = 30;

/**
 * Spread last into the query, so a field added here replaces one of the same name set before it.
 */
const everything = {
  indicadorDataContabil: 'N',
  indicadorVisualizacaoCaixa: 'N',
  indicadorVisualizacaoConsumo: 'N',
  codigoCategoria: 0,
  codigoGrupo: 0,
  indicadorImpostoRenda: 'N',
  codigoImpostoRenda: '0',
  codigoNaturezaContabil: '',
  indicadorVisualizacaoOrcamento: 'N',
  textoFiltro: '',
  codigoContinuidadeTabelaInstituicaoParticipante: 0,
};

export async function fetchRecentEventsData(banks: LinkedBank[], today = new Date()): Promise<RecentEvent[]> {
  // On 31 March this asks for entries from 1 March on, three at the most. Their order is kept as
  // the bank sends it.
  const { listaLancamento = [] } = await fetchEvents({
    listaInstituicaoParticipante: banks,
    dataInicio: written(DateUtil.addDays(today, -DAYS_BACK)),
    dataFim: written(today),
    quantidadeRegistro: 3,
    ...everything,
  });
  return listaLancamento.map((event) => ({
    title: event.textoDescricaoTransacao,
    iconName: /^Pix\b/i.test(event.textoDescricaoTransacao)
      ? 'fin-pix'
      : getGroupIconNameFromGroupCode(event.codigoGrupoCategoriaTransacao),
    color: getGroupColor(event.codigoCorGrupoCategoria),
    day: event.dataTransacao,
    value: signed(event.valorTransacao, event.codigoNaturezaContabilTransacao),
  }));
}

/**
 * Gives money that went out its minus: 25 stays 25 with 'C' and becomes -25 with any other nature.
 * A missing value stays undefined instead of turning into NaN.
 */
const signed = (value: number | undefined, nature: string) => (value === undefined || nature === 'C' ? value : -value);
