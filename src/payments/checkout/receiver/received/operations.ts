/*
 * Declares the requests for received payments and the shape of their answers: the list of a
 * period, the details of one payment and the refund. Amounts are in reais here, and callers turn
 * them into cents before they add or compare.
 */
import { gateway, having, telling } from '@/core/request';
import type { Credited } from '../shared/totals';

/** A payment in the list of a period. */
export interface Received extends Credited {
  /**
   * The details request takes this same number under the name numeroPagamento.
   */
  numeroPagamentoSolicitacao: number;
  nomeSolicitacaoPagamento: string;
  nomePagador: string;
  nomeTipoPagamento: string;
  valorPagamento: number;
  /** "YYYY-MM-DD" */
  dataPagamento: string;
}

export interface Devolution {
  numeroDevolucao: number;
  valorDevolucao: number;
  /** "YYYY-MM-DD" */
  dataDevolucao: string;
}

export interface ReceivedInfo extends Omit<Received, 'numeroPagamentoSolicitacao'> {
  /** `PF_CODE_VALUE` or `PJ_CODE_VALUE`. */
  tipoPessoaPagador: number;
  numeroIdentificadorPagadorSecretariaReceitaFederal: number;
  valorDesconto: number;
  valorJuros: number;
  valorMulta: number;
  /**
   * What is left to give back. It bounds a new refund, and at 0 none is offered.
   */
  valorDisponivelDevolucao: number;
  listaDevolucoes?: Devolution[];
}

interface DevolutionBody {
  numeroPagamento: number;
  valorDevolucao: number;
  /** Number of the savings account that pays. Absent for the current account. */
  variacaoPoupanca?: string;
}

const { post } = gateway('cck');

/** Dates are "YYYY-MM-DD". */
export const postReceiveList = post<
  { numeroConvenio: number; dataInicio: string; dataFim: string },
  Received[],
  { listaRecebimentos?: Received[] }
>('v1/recebimento/listarRecebimentosPorPeriodo', {
  // An answer without the list counts as a period without payments.
  read: ({ listaRecebimentos = [] }) => listaRecebimentos,
});
export const postReceiveInfo = post<{ numeroPagamento: number }, ReceivedInfo>(
  'v5/pagamento/consultaDadosBasicoPagamento',
  telling('dataPagamento', 'Não encontramos este pagamento.'),
);
/**
 * A signed request takes the password as its second argument, next to the body.
 */
export const postDevolutionConfirmation = post<DevolutionBody, Devolution>('v1/pagamento/devolver', {
  signed: true,
  ...having('numeroDevolucao'),
});
