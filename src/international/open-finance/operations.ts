import { gateway } from '@/core/request';
import type { Brand, PaymentDetails } from '@/payments';

const itp = gateway('itp');

/** Where a Pix to somebody else goes. By key, or by typed account data. */
export interface PixDestination {
  identificadorBacen?: string;
  nomeRecebedor?: string;
  /** Digits. */
  cpfCnpjRecebedor?: string;
  codigoInstituicao?: string;
  numeroAgencia?: string;
  numeroConta?: string;
  codigoTipoConta?: string;
  tokenPgr?: string;
}

export interface AuthorisationRequest {
  /** "DD.MM.YYYY" */
  dataPrevistoPagamento: string;
  numeroMarcaParticipanteOpenbankingDebito: string;
  /** False where the customer has written nothing. */
  textoInformativoPagamentoInstantaneo: string | false;
  /** In reais: "120.00". */
  valorSolicitacaoPagamento: string;
  codigoOperacao: 'ITP-P2P';
  numeroAgencia: string;
  digitoAgencia: string;
  numeroConta: string;
  digitoConta: string;
  /** In the place of the account. */
  destinoPix?: PixDestination;
}

/** What became of a request. Its payment has the number 0 until the customer has been sent to the institution. */
export interface TransferRequest extends PaymentDetails {
  valorPagamento: number;
  marca?: Brand;
  textoInformativoPagamentoInstantaneo?: string | false;
}

export const itpService = {
  /** Text that may hold HTML tags. */
  getOpbTerm: itp.get<void, { listaRegistro?: { textoClausula: string }[] }>('v1/termo'),
  /** Moves nothing yet: that takes the customer's word at the other institution. */
  requestPaymentAuthorizationV1: itp.post<AuthorisationRequest, { numeroSolicitacaoPagamento: number }>(
    'v1/solicitacao-pagamento',
  ),
  getPaymentData: itp.post<{ numeroSolicitacaoPagamento: number }, TransferRequest>('v1/solicitacao-pagamento/consultar', {
    empty: 'Não encontramos esta transferência.',
  }),
};
