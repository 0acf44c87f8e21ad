/*
 * Declares the two spending requests: one for all categories, one for the subcategories of a
 * single category. Both answers also carry sums per day. Their lists may be absent, so whoever
 * reads them needs a default.
 */
import type { Participant } from '../banks/institutions';
import type { ChosenSubcategory, NamedCategory } from '../breakdown/useDrillDown';
import { type Dates, manager, type Nature } from '../shared/gateway';

type SpendingQuery = Dates & { listaInstituicaoFinanceira: Participant[] };

/**
 * The amount is in reais. `runningTotals` turns it into cents before adding anything up.
 */
export interface DailySpending {
  dataTransacao: string;
  valorTransacao: number;
}

export interface CategorySpending extends NamedCategory {
  valorTotalTransacaoGrupo: number;
}

export const fetchGroupConsumption = manager.post<
  SpendingQuery,
  { listaGrupo?: CategorySpending[]; listaGastoDiario?: DailySpending[] }
>('openbanking/v1/consumo/grupo');

export interface SubcategorySpending extends ChosenSubcategory {
  codigoCorGrupo: string;
  codigoNaturezaContabilCategoria: Nature;
  valorTotalTransacaoCategoria: number;
}

export const fetchSubcategoryConsumption = manager.post<
  SpendingQuery & { codigoGrupo: number },
  { listaCategoria?: SubcategorySpending[]; listaGastoDiario?: DailySpending[] }
>('openbanking/v1/consumo/categoria');
