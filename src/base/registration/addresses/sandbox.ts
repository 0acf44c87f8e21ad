/*
 * Answers the address operations with the sandbox customer's own addresses, so that screens can
 * run through whole journeys. The handlers share the address objects and work by changing
 * codigoNotificacao on them. A proof takes two requests in order: the first puts a protocol number
 * on the address, the second finds the address by that number and moves it to ANALYSIS. The
 * callback given to examine then confirms it.
 */
import { describeDelivery } from '@/journeys/address/delivery';
import {
  type Answer,
  addressesOf,
  addressWith,
  answer,
  confirmedAddressesOf,
  dropAddress,
  examine,
  keepAddress,
  refuse,
} from '@/sandbox';
import { NotificationCode } from './address';
import {
  deleteAddress,
  findAddresses,
  requestProofProtocol,
  revalidateAddress,
  saveAddress,
  sendProof,
  validateAddress,
} from './operations';

const ANALYSIS_SECONDS = 20;

export const answers: Answer[] = [
  answer(findAddresses, ({ customer }) => ({ listaEndereco: addressesOf(customer) })),
  // Home addresses need a proof.
  answer(saveAddress, ({ body, customer }) => ({
    numeroSequencialEndereco: keepAddress(customer, body, body.codigoTipoEndereco === 1).numeroSequencialEndereco,
  })),
  answer(deleteAddress, ({ body, customer }) => void dropAddress(customer, body.numeroSequencialEndereco)),
  answer(revalidateAddress, ({ body, customer }) => {
    const address = addressWith(customer, body.numeroSequencialEndereco);
    // The customer's word doesn't replace a proof.
    if (confirmedAddressesOf(customer).includes(address))
      address.codigoNotificacao = NotificationCode.OCCURRENCE_VALIDATE_ADDRESS;
  }),
  answer(validateAddress, ({ body, customer }) => {
    const address = addressWith(customer, body.numeroSequencialEndereco);
    // The state is read before it changes, because the answer reports the old one. An address
    // waiting for validation answers OCCURRENCE_VALIDATE_ADDRESS once and OKAY from the next
    // request on.
    const codigoEstadoPendencia = address.codigoNotificacao ?? NotificationCode.NORMAL;
    // The next request finds the address confirmed.
    if (codigoEstadoPendencia === NotificationCode.OCCURRENCE_VALIDATE_ADDRESS) address.codigoNotificacao = NotificationCode.OKAY;
    return { codigoEstadoPendencia };
  }),
  answer(requestProofProtocol, ({ body, customer }) => {
    const address = addressWith(customer, body.numeroSequencialEndereco);
    // The number depends on the address alone: address 3 gets 990003 however often it is
    // requested, so a repeated request leads to the same protocol.
    address.numeroProtocoloEntregaImagem = 990_000 + address.numeroSequencialEndereco;
    return { numeroProtocoloEntregaImagem: address.numeroProtocoloEntregaImagem };
  }),
  answer(sendProof, ({ body, bank, customer }) => {
    const address = addressesOf(customer).find(
      ({ numeroProtocoloEntregaImagem }) => numeroProtocoloEntregaImagem === body.numeroProtocoloEntregaImagem,
    );
    if (!address || !atob(body.imagemBase64)) throw refuse(422, 'O comprovante não chegou', { providencia: 'Envie de novo.' });
    address.codigoNotificacao = NotificationCode.ANALYSIS;
    // Both checks compare with the live records. If a proof was sent twice, the first examination
    // sets OKAY and the second finds no ANALYSIS left, so it returns undefined.
    examine(bank, customer, ANALYSIS_SECONDS, () => {
      // The customer may have changed or deleted it meanwhile.
      if (address.codigoNotificacao !== NotificationCode.ANALYSIS || !addressesOf(customer).includes(address)) return undefined;
      address.codigoNotificacao = NotificationCode.OKAY;
      return { titulo: 'Endereço confirmado', mensagem: `${describeDelivery(address)}.`, opens: { opr: 'ProfileMenu' } };
    });
  }),
];
