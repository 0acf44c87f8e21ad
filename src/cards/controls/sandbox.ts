import { ANY, answer, refuse } from '@/sandbox';
import { indicatorOf, isYes } from '../codes';
import { cardOfAccount, DONE, plasticOf } from '../store/sandbox';
import {
  consultarBloqueioV1,
  releaseFirstTimeRequest,
  requestContactless,
  updateAccountDebitInformationRequestV2,
} from './operations';

export const answers = [
  answer(releaseFirstTimeRequest, ({ customer, body }) => {
    const plastic = plasticOf(customer, body.numeroPlastico);
    if (body.cvv !== plastic.code)
      throw refuse(422, 'Código de segurança incorreto', { providencia: 'Confira no cartão e digite de novo.' });
    plastic.awaitsRelease = false;
    return DONE;
  }),
  answer(requestContactless, ({ customer, body }) => {
    plasticOf(customer, body.numeroPlastico).isContactless = isYes(body.indicadorSemContato);
    return DONE;
  }),
  answer(updateAccountDebitInformationRequestV2, ({ customer, body }) => {
    cardOfAccount(customer, body.numeroContaCartao).isDebitedAutomatically = body.debitoContaCorrente;
    return DONE;
  }),
  answer(
    consultarBloqueioV1,
    ({ customer, body }) => ({ indicadorBloqueioProvisorio: indicatorOf(plasticOf(customer, body.numeroPlastico).isBlocked) }),
    { fields: { codigoProduto: 9, numeroPlastico: ANY, codigoCliente: ANY } },
  ),
];
