import { isYes } from '@/core/text';
import { ANY, answer, refuse } from '@/sandbox';
import { cardOfAccount, DONE } from '../../store/sandbox';
import { InvoiceDeliveryKind, requestInvoiceDelivery, requestModifyShippingMethod } from './operations';

const { PRINTED, ELETRONIC } = InvoiceDeliveryKind;

export const answers = [
  answer(
    requestModifyShippingMethod,
    ({ customer, body }) => {
      cardOfAccount(customer, body.numeroContaCartao).invoiceDelivery = isYes(body.indicadorEmissaoExtratoFatura)
        ? PRINTED
        : ELETRONIC;
      return DONE;
    },
    { fields: { numeroContaCartao: ANY, indicadorEmissaoExtratoFatura: ANY } },
  ),
  answer(requestInvoiceDelivery, ({ customer, body }) => {
    const kind = Object.values(InvoiceDeliveryKind).find((each) => each === body.codigoTipoServicoEnvio);
    if (!kind) throw refuse(422, 'Forma de envio inválida');
    cardOfAccount(customer, body.numeroContaCartao).invoiceDelivery = kind;
    return {};
  }),
];
