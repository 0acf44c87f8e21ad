import { gateway, newestFirst } from '@/core/request';
import { rewards } from '../shared/systems';

const UNAVAILABLE = 'Seus pontos estão indisponíveis no momento.';

export const SaldoPontara = rewards.post<{ codigoTipoSaldo: number; codigoCliente: string }, { quantidadePonto: number }>(
  'v1/pontara/saldo',
  { empty: UNAVAILABLE },
);

const spending = gateway('oci-consumo-pontos');

/** A payment that the customer can have refunded in exchange for points. */
export interface Refundable {
  codigoTransacao: string;
  descricao: string;
  /** "YYYY-MM-DD" */
  data: string;
  /** In reais. */
  valor: number;
  quantidadePonto: number;
}

/** Newest first, because customers only see the first ones. */
export const listPoint = spending.get<void, Refundable[], { listaTransacao?: Refundable[] }>(
  'v1/transacoes-conta-corrente/ressarcimento-com-pontos/listar',
  { read: ({ listaTransacao = [] }) => newestFirst(listaTransacao, ({ data }) => data) },
);

export const confirmRefund = spending.post<{ listaTransacao: string[] }>('v1/ressarcir-contas-com-pontos/confirmacao', {
  mayBeEmpty: true,
});
