import { gateway } from '@/core/request';

/** For the payer and the receiver. With `numeroDevolucao` it is the receipt of that refund. */
export const getPaymentReceipt = gateway('cck').post<
  { numeroPagamento: number; numeroDevolucao?: number },
  { comprovante: string; tokenPgr?: string }
>('v1/pagamento/gerarComprovantePagamento');
