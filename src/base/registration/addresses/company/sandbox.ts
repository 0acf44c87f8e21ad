/*
 * Plays the bank for a company's addresses, working on the sandbox customer's own list.
 * Registering and updating both go through save, which decides whether a proof is needed, and the
 * list request then turns each stored notification code into the notification type that the status
 * functions read. Only the customer's first user is allowed to send documents.
 */
import { addressAt } from '@/journeys/address/sandbox';
import { ANY, addressesOf, answer, type Customer, dropAddress, keepAddress, refuse } from '@/sandbox';
import { NotificationCode } from '../address';
import {
  type AddressAnswer,
  type AddressRequest,
  getAddressList,
  getRefusalNotesList,
  hasSendDocumentPermission,
  registerAddress,
  removeAddress,
  updateAddress,
} from './operations';
import { RETAIL_COMPANY_CODE } from './status';

/**
 * Codes without an entry, such as RESEND, produce no notification. The address then counts as
 * registered, although lacksProof still recognises RESEND by its code.
 */
const TYPES: Record<number, string | undefined> = {
  [NotificationCode.OKAY]: 'SUCCESS',
  [NotificationCode.PENDING]: 'WARN',
  [NotificationCode.REFUSED]: 'ERROR',
  [NotificationCode.ANALYSIS]: 'INFO',
};

/** The postal address always needs a proof. */
function save(
  customer: Customer,
  { codigoMunicipio, ...request }: AddressRequest,
  numeroSequencialEndereco?: number,
): AddressAnswer {
  // The town's name and state follow from the postal code, whereas its code is taken from the
  // request and stored under the name that addresses use.
  const { textoMunicipioEndereco, siglaUf } = addressAt(request.numeroCep);
  const place = { textoMunicipioEndereco, siglaUf, codigoMunicipioEndereco: codigoMunicipio };
  const needsProof = request.indicadorCorrespondencia === 'S';
  keepAddress(customer, { ...request, ...place, numeroSequencialEndereco }, needsProof);
  // The retail code has no text, so readAnswer sets needsPermission without producing a message.
  // The count has to match this list, because readAnswer ignores the occurrences if it is 0.
  const listaOcorrencia = needsProof ? [{ codigoOcorrencia: RETAIL_COMPANY_CODE }] : [];
  return {
    pendenciaComprovante: needsProof ? 'S' : 'N',
    quantidadeOcorrencia: listaOcorrencia.length,
    listaOcorrencia,
  };
}

/**
 * Given out with each listed address and named again in the fields of an update, so an update has
 * to send back the version it has read.
 */
const TIMESTAMP = '2024-03-10-09.30.00.000000';
const fields = { codigoTipoEndereco: ANY, numeroCep: ANY, textoLogradouro: ANY, textoBairro: ANY, codigoMunicipio: ANY };

export const answers = [
  answer(getAddressList, ({ customer }) => ({
    listaEnderecos: addressesOf(customer).map((address) => {
      const tipoNotificacao = TYPES[address.codigoNotificacao ?? NotificationCode.NORMAL];
      return {
        ...address,
        timestampIdentificacaoRegistro: TIMESTAMP,
        notificacaoEntregaDocumento: tipoNotificacao ? { tipoNotificacao } : undefined,
      };
    }),
  })),
  answer(registerAddress, ({ body, customer }) => save(customer, body), { fields }),
  answer(updateAddress, ({ body, customer }) => save(customer, body, body.numeroSequencialEnderecoCliente), {
    fields: { ...fields, numeroSequencialEnderecoCliente: ANY, timestampEnderecoValidar: TIMESTAMP },
  }),
  answer(removeAddress, ({ body, customer }) => dropAddress(customer, Number(body.numeroSequencialEnderecoCliente))),
  answer(getRefusalNotesList, ({ body, customer }) => {
    // The protocol has to belong to one of this customer's addresses. A customer without addresses
    // is refused too, since the condition holds for an empty list.
    if (addressesOf(customer).every((each) => each.numeroProtocoloEntregaImagem !== Number(body.protocolNumber)))
      throw refuse(404, 'Protocolo não encontrado');
    return {
      listaOcorrencia: [
        { textoOcorrencia: 'O comprovante tem mais de 90 dias.' },
        { textoOcorrencia: 'O nome da empresa está ilegível.' },
      ],
    };
  }),
  answer(hasSendDocumentPermission, ({ customer, user }) => ({ indicadorPermissao: user === customer.users[0] ? 'S' : 'N' })),
];
