import { gateway, having } from '@/core/request';
import type { Brand, PaymentDetails } from '@/payments';

const itp = gateway('itp');

/** The destination of a Pix to someone else, either a key or typed account details. */
export interface PixDestination {
  identificadorBacen?: string;
  nomeRecebedor?: string;
  /** Only digits. */
  cpfCnpjRecebedor?: string;
  codigoInstituicao?: string;
  numeroAgencia?: string;
  numeroConta?: string;
  codigoTipoConta?: string;
  /** Number of the recipient's savings account. */
  variacaoPoupanca?: string;
  tokenPgr?: string;
}

export interface AuthorisationRequest {
  /** "DD.MM.YYYY" */
  dataPrevistoPagamento: string;
  numeroMarcaParticipanteOpenbankingDebito: string;
  /** False if the customer hasn't typed anything. */
  textoInformativoPagamentoInstantaneo: string | false;
  /** In reais, for example "120.00". */
  valorSolicitacaoPagamento: string;
  codigoOperacao: 'ITP-P2P';
  /** Empty if the money goes to someone else. */
  numeroAgencia: string;
  digitoAgencia: string;
  numeroConta: string;
  digitoConta: string;
  /** Someone else, used instead of the account. */
  destinoPix?: PixDestination;
}

/** The state of a request. The number of its payment is 0 until the customer has been sent to the institution. */
export interface TransferRequest extends PaymentDetails {
  valorPagamento: number;
  marca?: Brand;
  textoInformativoPagamentoInstantaneo: string | false;
}

interface Clause {
  textoClausula: string;
}

export const itpService = {
  /** The text can contain HTML tags. */
  getOpbTerm: itp.get<void, Clause[], { listaRegistro?: Clause[] }>('v1/termo', {
    read: ({ listaRegistro = [] }) => listaRegistro,
  }),
  /** This doesn't move any money yet, since the customer still has to authorise it at the other institution. */
  requestPaymentAuthorizationV1: itp.post<AuthorisationRequest, { numeroSolicitacaoPagamento: number }>(
    'v1/solicitacao-pagamento',
    having('numeroSolicitacaoPagamento', 'Não foi possível iniciar a transferência.'),
  ),
  getPaymentData: itp.post<{ numeroSolicitacaoPagamento: number }, TransferRequest>('v1/solicitacao-pagamento/consultar', {
    empty: 'Não encontramos esta transferência.',
  }),
};
