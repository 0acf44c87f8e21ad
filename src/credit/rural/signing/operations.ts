import type { ProposalKey, ProposalVersion } from '../records';
import { ask, query } from '../requests';

interface ProposalSummary {
  listaItem?: { textoTituloItem: string; textoDescricaoItem: string }[];
}
export const requestlistProposalSummaryData = query<ProposalVersion & { numeroSequencialItem: number }, ProposalSummary>(
  'contratos/resumo',
  { list: 'listaItem' },
);

interface Statement {
  retornoFormularioFMC?: {
    /** "N" if there is nothing to read. */
    exibeExtrato?: string;
    HTML?: string;
  };
}
export const requestContractProposalStratum = ask<
  ProposalKey & { codigoCliente: string; codigoUltimoOcorrencia: number },
  Statement
>('contratos/extrato');
