import { gateway, having } from '@/core/request';
import type { AccountParameters, PaymentRequest } from '../requests/operations';

const cck = gateway('cck');

/** The token allows this phone to request money for one account without a login. It allows nothing else. */
export interface TokenAnswer {
  token: string;
  /** Branch and account have no check digits. */
  agencia: number;
  conta: number;
}

export const obtainToken = cck.post<AccountParameters & { pj?: true }, TokenAnswer | undefined>('v1/pagar-receber/obterToken', {
  read: (answer) => (answer?.token ? answer : undefined),
});

export interface CreatedRequest extends Omit<PaymentRequest, 'ativo' | 'qtdPagamentos'> {
  /** The name that the customer has chosen for requests. */
  nomePersonalizado?: string;
  link: string;
  /** PNG in Base64. */
  qrCode: string;
}

export interface NewRequest {
  /** In reais. 0 lets the payer choose. */
  valor: number;
  descricao: string;
  indicadorBoleto: boolean;
}

/** All members are missing if there is no survey for this customer. */
interface Research {
  researchId?: number;
  bannerText?: string;
  /** The possible reasons, in the format of the rating screen. */
  conteudo?: string;
}

export const findResearch = cck.post<{ mci: string }, Research>('v1/pagar-receber/consultarPesquisa');

export const createPaymentRequest = cck.post<NewRequest & { token: string }, CreatedRequest>(
  'v1/pagar-receber/criarSolicitacao',
  {
    changes: true,
    ...having('link', 'Não foi possível confirmar a solicitação.'),
  },
);
