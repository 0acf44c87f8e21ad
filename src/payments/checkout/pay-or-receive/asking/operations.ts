import { gateway } from '@/core/request';
import type { AccountParameters, PaymentRequest } from '../requests/operations';

const cck = gateway('cck');

/** It lets this phone ask for money for one account without a login, and nothing else. */
export interface TokenAnswer {
  token: string;
  agencia: number | string;
  conta: number | string;
}

export const obtainToken = cck.post<AccountParameters & { pj?: true }, TokenAnswer | undefined, TokenAnswer | undefined>(
  'v1/pagar-receber/obterToken',
  {
    read: (answer) => (answer?.token ? answer : undefined),
  },
);

export interface CreatedRequest extends Omit<PaymentRequest, 'ativo' | 'qtdPagamentos'> {
  /** The name under which the requester has chosen to be shown. */
  nomePersonalizado?: string;
  link: string;
  /** A PNG in Base64. */
  qrCode: string;
}

export interface NewRequest {
  /** In reais. 0: the payer chooses. */
  valor: number;
  descricao: string;
  indicadorBoleto: boolean;
}

/** All absent: the bank has nothing to ask this customer. */
interface Research {
  researchId?: number;
  bannerText?: string;
  /** The reasons to choose from, as the rating screen takes them. */
  conteudo?: string;
}

export const findResearch = cck.post<{ mci: string }, Research | undefined>('v1/pagar-receber/consultarPesquisa');

/** The status with which the bank refuses a token that it no longer knows. */
export const TOKEN_REFUSED = '403';

export const createPaymentRequest = cck.post<NewRequest & { token: string }, CreatedRequest>(
  'v1/pagar-receber/criarSolicitacao',
  {
    changes: true,
    empty: 'Não foi possível confirmar a solicitação.',
  },
);
