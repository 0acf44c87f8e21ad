import { gateway, telling } from '@/core/request';

/** The amount that an acquirer will pay on one day for sales with one card brand. */
export interface Occurrence {
  /** "DD/MM/YYYY" */
  dataLiquidacao: string;
  nomeCredenciadora?: string;
  /** CNPJ of the acquirer, only digits. */
  numeroCnpj: string;
  nomeBandeira: string;
  /** In reais. */
  valorDisponivel: number;
  /** Already advanced or pledged. */
  valorUtilizado: number;
}

/** The bank's messages for an empty schedule and for a user without permission. */
export const NO_ENTRIES = 'Nenhum registro na agenda';
export const NO_RIGHTS = 'Usuario sem poder';

export const fetchData = gateway('acl').post<void, { listaOcorrencia: Occurrence[] }>(
  'v1/agenda/consulta',
  telling('listaOcorrencia', 'A agenda está indisponível no momento.'),
);
