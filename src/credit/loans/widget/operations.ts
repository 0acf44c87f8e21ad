import { gateway, service } from '@/core/request';

export interface Loan {
  numeroContratoOperacao: string;
  /** In reais. */
  valorTotalFinanciadoContrato: number;
  quantidadeParcelaContrato: number;
  textoLinhaCredito: string;
  codigoLinhaCredito: string;
  indicadorProposta: string;
  numeroDocumentoOperacao: string;
}

export interface Loans {
  operacoes?: { listaOperacao?: Loan[] };
  /** In reais. */
  limites?: { valorLimiteDisponivel?: number };
}

export const findLoans = service('ServicoEmprestimo').post<void, Loans>('operacoesContratadas');

/** The unpaid instalments of a loan. The credit area asks for the same. */
interface Instalments {
  /** "DD.MM.YYYY" */
  listaParcela?: { dataVencimentoParcela?: string }[];
}
type Key = Pick<Loan, 'numeroContratoOperacao'>;
const cdc = gateway('cdc');
export const findInstalments = cdc.post<Key, Instalments>('v1/extratoOperacao/listar');
export const findInstalmentsNC = cdc.post<Key, Instalments>('v1/extratoOperacao/listarNaoCorrentista');
