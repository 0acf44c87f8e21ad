import { gateway } from '@/core/request';

/** For payer and recipient. With `numeroDevolucao` it returns the receipt of a refund. */
export const getPaymentReceipt = gateway('cck').post<
  { numeroPagamento: number; numeroDevolucao?: number },
  { comprovante: string; tokenPgr?: string }
>('v1/pagamento/gerarComprovantePagamento');
