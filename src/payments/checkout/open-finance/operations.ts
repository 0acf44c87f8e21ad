import { gateway } from '@/core/request';
import { PAYMENT_TYPE } from '../shared/codes';

const cck = gateway('cck');

/** An institution that takes part in Open Finance. */
export interface Brand {
  numero: number;
  nome: string;
  logoBase64?: string;
  listaTipoPagamento?: { codigoTipoPagamento: string }[];
}

export const getAllBrandList = cck.get<void, Brand[], { listaMarca?: Brand[] }>('v1/open-finance/listarMarcas', {
  read: ({ listaMarca = [] }) => listaMarca,
});

/** Others only share data. */
export const isOPFAccepted = ({ listaTipoPagamento = [] }: Brand) =>
  listaTipoPagamento.some(({ codigoTipoPagamento }) => codigoTipoPagamento === PAYMENT_TYPE.PISP);

export interface Authorisation {
  numeroSolicitacaoPagamento: number;
  numeroMarcaParticipanteOpenbankingDebito: string;
  /** In reais. */
  valorPagamento: number;
  codigoOperacao?: string;
}

/** Pays nothing: the customer does so at the address that it gives. */
export const startAuthorisation = cck.post<Authorisation, { numeroPagamento: number; urlRedirecionamento: string }>(
  'v1/pagamento/iniciarPagamentoOpenFinance',
  { empty: 'Não foi possível falar com a instituição. Tente de novo.' },
);
