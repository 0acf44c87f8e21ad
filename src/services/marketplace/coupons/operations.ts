/*
 * Asks the bank for the marketplace coupons and unwraps the list, reading a missing one as empty.
 */
import { gateway } from '@/core/request';

export interface MarketCoupon {
  textoCodigoCupom: string;
  textoTituloCupom: string;
  textoDescricaoCupom: string;
  /** "2026-12-31" */
  dataValidadeCupom?: string;
}

export const findMarketCoupons = gateway('e2e-checkout').post<void, MarketCoupon[], { listaCupom?: MarketCoupon[] }>(
  'v1/listar-cupons',
  { read: ({ listaCupom = [] }) => listaCupom },
);
