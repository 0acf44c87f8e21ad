import { gateway, textNamed } from '@/core/request';

/** For payer and recipient. With `numeroDevolucao` it returns the receipt of a refund. */
export const getPaymentReceipt = gateway('cck').post<
  { numeroPagamento: number; numeroDevolucao?: number },
  { comprovante: string; tokenPgr?: string }
>('v1/pagamento/gerarComprovantePagamento', {
  // The bank may call the text something else.
  read: ({ tokenPgr, ...answer }) => ({ tokenPgr, comprovante: textNamed('comprovante')(answer) }),
});
