import { gateway } from '@/core/request';

export interface ReceiptRequest {
  numeroPlasticoTransacao: string;
  /** "DDMMYYYY" */
  dataTransacao: string;
  horaTransacao: string;
  codigoAutorizacaoTransacao: string;
  codigoTipoTransacao: 2;
  codigoReferenciaTransacao: string;
}

export interface PurchaseReceipt {
  textoHistoricoTransacao: string;
  /** In reais, including all instalments. */
  valorTransacao?: number;
  /** "Cartão virtual" */
  textoFormaPagamento?: string;
  /** "N" if the purchase can't be disputed. */
  indicadorContestarCompras?: string;
  /** The number of its existing dispute. */
  numeroProtocolo?: string;
}

export const requestTransactionReceipt = gateway('mbp').post<ReceiptRequest, PurchaseReceipt>('v1/compras/comprovante', {
  empty: 'O comprovante da compra está indisponível no momento.',
});
