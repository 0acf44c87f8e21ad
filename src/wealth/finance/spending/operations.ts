import type { Participant } from '../banks/institutions';
import type { ChosenCategory, NamedGroup } from '../breakdown/useDrillDown';
import { type Dates, manager, type Nature } from '../shared/gateway';

type SpendingQuery = Dates & { listaInstituicaoFinanceira: Participant[] };

export interface DailySpending {
  dataTransacao: string;
  valorTransacao: number;
}

export interface GroupSpending extends NamedGroup {
  valorTotalTransacaoGrupo: number;
}

export const fetchGroupConsumption = manager.post<
  SpendingQuery,
  { listaGrupo?: GroupSpending[]; listaGastoDiario?: DailySpending[] }
>('openbanking/v1/consumo/grupo');

export interface CategorySpending extends ChosenCategory {
  codigoCorGrupo?: string;
  codigoNaturezaContabilCategoria: Nature;
  valorTotalTransacaoCategoria: number;
}

export const fetchCategoryConsumption = manager.post<
  SpendingQuery & { codigoGrupo: number },
  { listaCategoria?: CategorySpending[]; listaGastoDiario?: DailySpending[] }
>('openbanking/v1/consumo/categoria');
