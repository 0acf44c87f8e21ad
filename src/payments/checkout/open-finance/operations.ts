import { gateway } from '@/core/request';
import { PAYMENT_TYPE } from '../shared/codes';

const cck = gateway('cck');

/** An institution in Open Finance. */
export interface Brand {
  numero: number;
  nome: string;
  logoBase64?: string;
  listaTipoPagamento?: { codigoTipoPagamento: string }[];
}

export const getAllBrandList = cck.get<void, Brand[], { listaMarca?: Brand[] }>('v1/open-finance/listarMarcas', {
  read: ({ listaMarca = [] }) => listaMarca,
});

/** Some institutions only share data and don't support payments. */
export const isOPFAccepted = ({ listaTipoPagamento = [] }: Brand) =>
  listaTipoPagamento.some(({ codigoTipoPagamento }) => codigoTipoPagamento === PAYMENT_TYPE.PISP);

export interface Authorisation {
  numeroSolicitacaoPagamento: number;
  numeroMarcaParticipanteOpenbankingDebito: string;
  /** In reais. */
  valorPagamento: number;
  codigoOperacao?: string;
  /** Only sent by the checkout. */
  codigoTipoPagamento?: string;
}

/** Only prepares the payment. The customer authorises it at the returned address. */
export const startAuthorisation = cck.post<Authorisation, { numeroPagamento: number; urlRedirecionamento: string }>(
  'v1/pagamento/iniciarPagamentoOpenFinance',
  { empty: 'Não foi possível falar com a instituição. Tente de novo.' },
);
