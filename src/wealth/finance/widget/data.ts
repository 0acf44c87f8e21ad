import { DateUtil } from '@/core/date';
import { getFinancialDay } from '@/journeys/balances';
import { type Bank, participants } from '../banks/institutions';
import { groupLook } from '../categories/groups';
import { centsOf } from '../entries/entry';
import { entriesQuery, fetchEvents } from '../entries/operations';
import { datesOf, periodAround, today } from '../period/period';
import { fetchGroupConsumption } from './operations';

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
  /** Below zero when it was spent. */
  cents?: number;
}

/** What the customer has spent in this month of theirs, the largest group first. */
export async function fetchConsumptionProfileData(banks: Bank[]): Promise<Spending[]> {
  const { listaGrupo = [] } = await fetchGroupConsumption({
    ...datesOf(periodAround(await getFinancialDay(1))),
    listaInstituicaoFinanceira: participants(banks),
  });
  const largest = Math.max(...listaGrupo.map(({ valorTotalTransacaoGrupo }) => valorTotalTransacaoGrupo));
  return listaGrupo
    .map(({ nomeGrupo, codigoGrupo, codigoCorGrupo, valorTotalTransacaoGrupo: total }) => ({
      label: nomeGrupo,
      ...groupLook(codigoGrupo, codigoCorGrupo),
      total,
      value: Math.min(1, Math.max(0, total / largest || 0)),
    }))
    .sort((a, b) => b.value - a.value);
}

const DAYS_BACK = 30;
const SHOWN = 3;

export async function fetchRecentEventsData(banks: Bank[]): Promise<RecentEvent[]> {
  const period = { firstDay: DateUtil.add(today(), -DAYS_BACK, 'd'), lastDay: today() };
  const { listaLancamento = [] } = await fetchEvents(entriesQuery(period, banks, SHOWN));
  return listaLancamento.map((entry) => ({
    title: entry.textoDescricaoTransacao,
    ...groupLook(entry.codigoGrupoCategoriaTransacao, entry.codigoCorGrupoCategoria),
    ...(/^Pix\b/i.test(entry.textoDescricaoTransacao) && { iconName: 'fin-pix' }),
    day: entry.dataTransacao,
    cents: entry.valorTransacao === undefined ? undefined : centsOf(entry),
  }));
}
