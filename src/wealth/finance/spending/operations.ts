import { listWith } from '@/core/request';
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

interface Consumption {
  listaGrupo?: GroupSpending[];
  listaGastoDiario?: DailySpending[];
}
export const fetchGroupConsumption = manager.post<SpendingQuery, Consumption, Consumption>('openbanking/v1/consumo/grupo', {
  read: (answer) => ({
    ...answer,
    listaGrupo: listWith(answer, 'codigoGrupo'),
    listaGastoDiario: listWith(answer, 'dataTransacao'),
  }),
});

export interface CategorySpending extends ChosenCategory {
  codigoCorGrupo?: string;
  codigoNaturezaContabilCategoria: Nature;
  valorTotalTransacaoCategoria: number;
}

export const fetchCategoryConsumption = manager.post<
  SpendingQuery & { codigoGrupo: number },
  { listaCategoria: CategorySpending[]; listaGastoDiario?: DailySpending[] }
>('openbanking/v1/consumo/categoria', {
  read: (answer) => ({ ...answer, listaCategoria: listWith(answer, 'codigoCategoria') }),
});
