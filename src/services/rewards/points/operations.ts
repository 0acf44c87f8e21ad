import { gateway, listIn, newestFirst, withMembers } from '@/core/request';

const UNAVAILABLE = 'Seus pontos estão indisponíveis no momento.';

export const SaldoPontara = gateway('rcp').post<{ codigoTipoSaldo: number; codigoCliente: string }, { quantidadePonto?: number }>(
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

/** The bank may call the list, and what it says of each payment, something else. */
const refundableIn: (payment: object) => Refundable = withMembers({
  codigoTransacao: /^(codigo|numero)(?!tipo).*(transacao|lancamento|documento|operacao)/i,
  descricao: /^(descricao|texto|nome)/i,
  data: /^data/i,
  valor: /^valor/i,
  quantidadePonto: /ponto/i,
});
export const listPoint = spending.get<void, Refundable[], Record<string, object[]>>(
  'v1/transacoes-conta-corrente/ressarcimento-com-pontos/listar',
  { read: (answer) => newestFirst(listIn(answer).map(refundableIn), ({ data }) => data) },
);

export const confirmRefund = spending.post<{ listaTransacao: string[] }>('v1/ressarcir-contas-com-pontos/confirmacao', {
  mayBeEmpty: true,
});
