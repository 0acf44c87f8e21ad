import { gateway, listIn, listNamed, newestFirst, withMembers } from '@/core/request';
import type { Credited } from '../shared/totals';

/** A payment in the list of a period. */
export interface Received extends Credited {
  numeroPagamentoSolicitacao: number;
  nomeSolicitacaoPagamento?: string;
  nomePagador?: string;
  nomeTipoPagamento?: string;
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
  tipoPessoaPagador?: number;
  numeroIdentificadorPagadorSecretariaReceitaFederal: number;
  valorDesconto?: number;
  valorJuros?: number;
  valorMulta?: number;
  valorDisponivelDevolucao?: number;
  listaDevolucoes?: Devolution[];
}

interface DevolutionBody {
  numeroPagamento: number;
  valorDevolucao: number;
  /** Number of the savings account that pays. Absent for the current account. */
  variacaoPoupanca?: string;
}

const { post } = gateway('cck');

/** The bank may have other names for what is shown of payments and refunds. */
const receivedIn: (payment: Received) => Received = withMembers({
  valorPagamento: /^valor(?!.*(tarifa|repasse|liquido))/i,
  dataPagamento: /^data(?!.*(previst|repasse))/i,
});
const refundIn: (refund: Devolution) => Devolution = withMembers({
  numeroDevolucao: /^(numero|codigo)/i,
  valorDevolucao: /^valor/i,
  dataDevolucao: /^data/i,
});

/** Dates are "YYYY-MM-DD". */
export const postReceiveList = post<
  { numeroConvenio: number; dataInicio: string; dataFim: string },
  Received[],
  { listaRecebimentos?: Received[] }
>('v1/recebimento/listarRecebimentosPorPeriodo', {
  read: (answer) => newestFirst(listIn(answer).map(receivedIn), ({ dataPagamento }) => dataPagamento),
});
export const postReceiveInfo = post<{ numeroPagamento: number }, ReceivedInfo, ReceivedInfo>(
  'v5/pagamento/consultaDadosBasicoPagamento',
  {
    empty: 'Não encontramos este pagamento.',
    read(answer) {
      const info: ReceivedInfo = listNamed('listaDevolucoes')(answer);
      return { ...info, listaDevolucoes: info.listaDevolucoes?.map(refundIn) };
    },
  },
);
export const postDevolutionConfirmation = post<DevolutionBody, Partial<Devolution>>('v1/pagamento/devolver', {
  signed: true,
  mayBeEmpty: false,
});
