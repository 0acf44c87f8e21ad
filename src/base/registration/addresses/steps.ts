/*
 * Turns a reviewed address into the bank's requests and ties each change to its signature. A
 * Review goes through toChange or numberOf into the send function of a signed step, which gets the
 * password from sign. Where a lost answer would leave the result open, a look-up reads the bank's
 * list again: newAddressIn for additions, findDeleted for deletions. Proofs of address go another
 * way, without a signature, in two requests whose progress is kept between attempts.
 */
import type { KovError } from '@/core/errors';
import { foldText } from '@/design-system/search/matchesText';
import { PostalCode } from '@/journeys/address/postal-code';
import type { DocumentFile } from '@/journeys/documents/DocumentSlots';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { resumable } from '@/journeys/task/resumable';
import { type FlowAddress, placeOf, type Review, type Step } from './address';
import {
  type AddressChange,
  type BankAddress,
  deleteAddress,
  findAddresses,
  requestProofProtocol,
  revalidateAddress,
  saveAddress,
  sendProof,
} from './operations';

/**
 * Meant for addresses that the bank has already numbered: without a number, Number(undefined)
 * would send NaN.
 */
const numberOf = ({ address }: Review) => ({ numeroSequencialEndereco: Number(address.numeroSequencialEndereco) });

/**
 * The form holds codes as text, and the bank takes numbers. A missing imovel becomes NaN, which
 * "|| undefined" turns into an absent field. The house number travels in textoComplemento, and a
 * date such as "01/02/2020" is sent as "01.02.2020".
 */
export function toChange({ address, CEP }: Review): AddressChange {
  const { city, state } = placeOf(address);
  return {
    numeroSequencialEndereco: address.numeroSequencialEndereco,
    codigoTipoEndereco: Number(address.type.value),
    codigoTipoPropriedade: Number(address.imovel?.value) || undefined,
    textoLogradouro: address.logradouro ?? '',
    textoComplemento: address.numero ?? '',
    textoBairro: address.bairro ?? '',
    textoMunicipioEndereco: city,
    siglaUf: state,
    codigoMunicipioEndereco: Number(address.codMunicipio),
    numeroCep: PostalCode.digits(CEP),
    indicadorCorrespondencia: address.correspondencia ? 'S' : 'N',
    dataInicioEndereco: address.data?.replaceAll('/', '.'),
    timestampIdentificacaoRegistro: address.timestampIdentificacaoRegistro,
  };
}

/** How a new address is found in the bank's list if its answer gets lost. */
export function newAddressIn<E extends BankAddress>(list: () => Promise<E[]>, review: Review) {
  // Compares with the values that toChange sends, not with the form's own, so that the search
  // matches what the bank was given. Postal codes and texts are brought to one form on both sides
  // first, as the list may write them differently.
  const { codigoTipoEndereco, numeroCep, textoLogradouro, textoComplemento } = toChange(review);
  return newIn(
    list,
    (address) => address.numeroSequencialEndereco,
    (address) =>
      address.codigoTipoEndereco === codigoTipoEndereco &&
      PostalCode.digits(address.numeroCep) === numeroCep &&
      foldText(address.textoLogradouro) === foldText(textoLogradouro) &&
      foldText(address.textoComplemento) === foldText(textoComplemento),
  );
}

/**
 * Empty parts drop out along with their comma: "Rua A" and "10" give "Adicionar Rua A, 10", and
 * without a number it's "Adicionar Rua A".
 */
export const titleOfNew = ({ address }: Review) => `Adicionar ${[address.logradouro, address.numero].filter(Boolean).join(', ')}`;

/** Texts and actions for each change that needs a signature. */
export const signedSteps = {
  ADD_ADDRESS: {
    title: 'Confira o novo endereço',
    button: 'Adicionar endereço',
    // This step isn't marked repeatable like the other three: sending an addition again could
    // store the address twice. It relies on the look-up spread in from newAddressIn instead.
    sign: (review: Review, showList: () => void) =>
      sign({
        title: titleOfNew(review),
        leave: showList,
        send: (password) => saveAddress(toChange(review), password),
        ...newAddressIn(findAddresses, review),
      }),
  },
  EDIT_ADDRESS: {
    title: 'Confira as mudanças',
    button: 'Salvar endereço',
    sign: (review: Review) =>
      sign({ title: 'Salvar endereço', repeatable: true, send: (password) => saveAddress(toChange(review), password) }),
  },
  REVALIDATE_ADDRESS: {
    title: 'Este endereço continua certo?',
    button: 'Confirmar endereço',
    sign: (review: Review) =>
      sign({ title: 'Confirmar endereço', repeatable: true, send: (password) => revalidateAddress(numberOf(review), password) }),
  },
  DELETE_ADDRESS: {
    title: 'Excluir este endereço?',
    button: 'Excluir endereço',
    sign: (review: Review) =>
      sign({
        title: 'Excluir endereço',
        repeatable: true,
        send: (password) => deleteAddress(numberOf(review), password),
        // A deletion whose answer got lost counts as done once the address is gone from the list.
        lookUp: () => findDeleted(findAddresses, review.address),
      }),
  },
} satisfies Partial<Record<Step, object>>;

/** The address if it's no longer in the bank's list. */
export async function findDeleted<A extends Pick<FlowAddress, 'numeroSequencialEndereco'>>(
  list: () => Promise<BankAddress[]>,
  address: A,
) {
  // If the list can't be loaded, the error goes to the caller, so a failed look-up is never taken
  // for a deletion. An empty list does mean that the address is gone.
  const isLeft = (await list()).some((each) => each.numeroSequencialEndereco === address.numeroSequencialEndereco);
  return isLeft ? undefined : address;
}

/** Uploads a proof of address. If that fails, the next attempt uses the same protocol, unless the bank has refused it. */
export async function uploadReceipt({ numeroSequencialEndereco = 0 }: FlowAddress, { base64, mimetype }: DocumentFile) {
  // The key contains the address number, so unfinished uploads for two addresses don't share a
  // protocol.
  const chain = resumable(`COMPROVANTE_ENDERECO:${numeroSequencialEndereco}`);
  // "image/jpeg" becomes "jpg" and "application/pdf" becomes "pdf".
  const nomeExtensao = mimetype.split('/')[1].replace('jpeg', 'jpg');
  const { numeroProtocoloEntregaImagem } = await chain.step(
    'protocol',
    () => requestProofProtocol({ numeroSequencialEndereco, nomeExtensao }),
    nomeExtensao,
  );
  await sendProof({ numeroProtocoloEntregaImagem, imagemBase64: base64 }).catch(async (error: KovError) => {
    // A code such as "422" means that the bank has turned the upload down, so the next attempt
    // needs a new protocol. Other errors, and those without a code, keep it.
    if (error.code?.startsWith('4')) await chain.clear();
    // Without this, a failed upload would go on below and look like a success.
    throw error;
  });
  // The protocol is used up now. A later proof for the same address has to request its own.
  await chain.clear();
  return { numeroSequencialEndereco };
}
