/*
 * Declares the two requests that fill the contract's screen, its summary and its statement;
 * neither of them changes anything.
 */
import type { ProposalKey, ProposalVersion } from '../records';
import { agro } from '../requests';

interface ProposalSummary {
  listaItem: { textoTituloItem: string; textoDescricaoItem: string }[];
}
export const requestlistProposalSummaryData = agro.post<ProposalVersion & { numeroSequencialItem: number }, ProposalSummary>(
  'v1/contratos/resumo',
);

interface Statement {
  retornoFormularioFMC: {
    /** "N" if there is nothing to read. */
    exibeExtrato: string;
    /**
     * Can be absent. If the statement has to be read, `findStatement` then throws, so nobody signs
     * without it.
     */
    HTML?: string;
  };
}
export const requestContractProposalStratum = agro.post<
  ProposalKey & { codigoCliente: string; codigoUltimoOcorrencia: number },
  Statement
>('v1/contratos/extrato');
