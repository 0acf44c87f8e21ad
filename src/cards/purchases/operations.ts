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
  /** In reais, with all its instalments. */
  valorTransacao?: number;
  /** What it cost before it was split. */
  valorCompraAVistaOriginal?: number;
  /** "Cartão virtual" */
  textoFormaPagamento?: string;
  /** "S": it can be contested. */
  indicadorContestarCompras?: string;
  /** Of the contestation that it already has. */
  numeroProtocolo?: string;
}

export const requestTransactionReceipt = gateway('mbp').post<ReceiptRequest, PurchaseReceipt>('v1/compras/comprovante', {
  empty: 'O comprovante da compra está indisponível no momento.',
});
