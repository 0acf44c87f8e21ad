import { gateway, service } from '@/core/request';

const cck = gateway('cck');

export const INVALID_REQUEST = 'Não encontramos esta solicitação. Peça outro link a quem vai receber.';

/** A request as its payer sees it. */
export interface RequestToPay {
  /** Digits, in cents. "0": the payer chooses. */
  value: string;
  transactionInfo: { paymentType: number; qrcode: string; paymentID: number; transactionName: string };
  /** `photo` is a picture in Base64, `identifier` the masked document. */
  dstClientInfo: { agency: string; account: string; name: string; photo?: string; bank: string; identifier: string };
  identifier: { date: string; sequential: number };
  /** The checkout's charge, by which it is paid. */
  numeroSolicitacaoPagamento: number;
  indicadorBoleto: boolean;
}

/** `qrcode` is the text of its QR code, or its link. */
export const findRequestToPay = cck.post<{ paymentID?: number | string; qrcode?: string }, RequestToPay>(
  'v1/pagar-receber/consultarParaPagamento',
  { empty: INVALID_REQUEST },
);

/** `valor` is in reais. Who asks again for the same amount gets the same slip. */
export const issueRequestSlip = cck.post<{ paymentID: number; valor: number }, { arquivoBase64: string }>(
  'v1/pagar-receber/gerarBoleto',
  {
    empty: 'O boleto não está disponível agora.',
  },
);

interface CardTransfer {
  dependenciaDestino: string;
  numeroContratoDestino: string;
  /** Digits, in cents. */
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

/** Tells what it costs to pay an account by card. Nothing is charged. */
export const listConfirmTransferCardToAccount = service('ServicoTransferencia').post<
  CardTransfer,
  CardTransferAnswer | undefined
>('listaConfirmacaoCartaoParaConta');
