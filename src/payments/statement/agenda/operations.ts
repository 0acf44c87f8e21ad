import { gateway } from '@/core/request';

/** What an acquirer will pay on one day for the sales with one brand of card. */
export interface Occurrence {
  /** "DD/MM/YYYY" */
  dataLiquidacao?: string;
  nomeCredenciadora?: string;
  /** The acquirer's, digits only. */
  numeroCnpj?: string;
  nomeBandeira?: string;
  /** In reais. */
  valorDisponivel?: number;
  /** Taken ahead or pledged already. */
  valorUtilizado?: number;
}

/** The bank refuses with these words when the schedule is empty, and when the user may not read it. */
export const NO_ENTRIES = 'Nenhum registro na agenda';
export const NO_RIGHTS = 'Usuario sem poder';

export const fetchData = gateway('acl').post<void, { listaOcorrencia?: Occurrence[] }>('v1/agenda/consulta', {
  empty: 'A agenda está indisponível no momento.',
});
