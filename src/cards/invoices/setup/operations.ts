import { type Effect, gateway } from '@/core/request';
import { cardSetting } from '../../store/operations';

export const InvoiceDeliveryKind = { ELETRONIC: 1, PRINTED: 2, EMAIL: 6 } as const;

export const requestModifyShippingMethod = cardSetting<{ numeroContaCartao: string; indicadorEmissaoExtratoFatura: string }>(
  'alterarFormaEnvio',
);

export const requestInvoiceDelivery = gateway('mbp').post<{ numeroContaCartao: number; codigoTipoServicoEnvio: number }, Effect>(
  'v2/conta-cartao/forma-envio-fatura',
  { mayBeEmpty: true },
);
