import { gateway, service } from '@/core/request';

const cck = gateway('cck');

export const INVALID_REQUEST = 'Não encontramos esta solicitação. Peça outro link a quem vai receber.';

/** A request for money, as the payer sees it. */
export interface RequestToPay {
  /** Only digits, in cents. "0" lets the payer choose. */
  value: string;
  transactionInfo: { paymentType: number; qrcode: string; paymentID: number; transactionName: string };
  /** `photo` is Base64, `identifier` is a masked document. */
  dstClientInfo: { agency: string; account: string; name: string; photo?: string; bank: string; identifier: string };
  identifier: { date: string; sequential: number };
  /** The checkout charge that is actually paid. */
  numeroSolicitacaoPagamento: number;
  /** Whether the bank issues slips for it. */
  indicadorBoleto: boolean;
}

/** `qrcode` can be the text of the QR code or the link. */
export const findRequestToPay = cck.post<{ paymentID?: number | string; qrcode?: string }, RequestToPay>(
  'v1/pagar-receber/consultarParaPagamento',
  {
    empty: INVALID_REQUEST,
  },
);

/** `valor` is in reais. Repeating this with the same amount returns the same slip. */
export const issueRequestSlip = cck.post<{ paymentID: number; valor: number }, { arquivoBase64: string }>(
  'v1/pagar-receber/gerarBoleto',
  { empty: 'O boleto não está disponível agora.' },
);

interface CardTransfer {
  dependenciaDestino: string;
  numeroContratoDestino: string;
  /** Only digits, in cents. */
  valor: string;
  dataTransferencia: string;
  quantidadeParcelas: number;
  opcaoData: number;
  tipoCartao: number;
  prazo: number;
  listaCartoes: string[];
  dataCriacao: string;
  identificadorTrans: number;
}

export interface CardTransferAnswer {
  list?: { parametros?: { chave: string; valor?: string | null }[] }[];
}

/** Calculates the costs of a transfer by card. Nothing is charged. */
export const listConfirmTransferCardToAccount = service('ServicoTransferencia').post<CardTransfer, CardTransferAnswer>(
  'listaConfirmacaoCartaoParaConta',
);
