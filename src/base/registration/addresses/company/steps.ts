/*
 * Carries out saving, cancelling and deleting for a company's address. A reviewed address is
 * reduced to the request's fields and sent as an update or a registration, and the answer is then
 * condensed into the parameters of the feedback screen. Deleting asks for confirmation before it
 * sends anything. Both orders look at the address list to find out about a registration or a
 * deletion, while an update relies on being repeatable.
 */
import type { Navigation } from '@/core/navigation';
import { isYes } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { type Review, Step } from '../address';
import type { BankAddress } from '../operations';
import { findDeleted, newAddressIn, titleOfNew, toChange } from '../steps';
import {
  type AddressAnswer,
  type AddressRequest,
  getAddressList,
  registerAddress,
  removeAddress,
  updateAddress,
} from './operations';
import { lacksProof, RETAIL_COMPANY_CODE } from './status';

/**
 * Picks the members one by one, so nothing else that toChange returns reaches the bank. Texts lose
 * their outer spaces, so " Rua Nova " is sent as "Rua Nova".
 */
function toRequest(review: Review): AddressRequest {
  const change = toChange(review);
  return {
    codigoTipoEndereco: change.codigoTipoEndereco,
    codigoTipoPropriedade: change.codigoTipoPropriedade,
    indicadorCorrespondencia: change.indicadorCorrespondencia,
    numeroCep: String(change.numeroCep),
    textoLogradouro: change.textoLogradouro.trim(),
    textoBairro: change.textoBairro.trim(),
    textoComplemento: change.textoComplemento.trim(),
    dataInicioEndereco: change.dataInicioEndereco,
    codigoMunicipio: change.codigoMunicipioEndereco,
  };
}

/** Problems only matter while a proof is missing. */
export function readAnswer({ pendenciaComprovante, quantidadeOcorrencia = 0, listaOcorrencia = [] }: AddressAnswer) {
  const isProofPending = isYes(pendenciaComprovante);
  // A count of 0 or a missing count discards the list, even if it has entries.
  const occurrences = isProofPending && quantidadeOcorrencia > 0 ? listaOcorrencia : [];
  // The retail code is a signal and not a message for the customer. Taking it out makes the
  // remaining list shorter, which is how needsPermission is derived below.
  const others = occurrences.filter(({ codigoOcorrencia }) => codigoOcorrencia !== RETAIL_COMPANY_CODE);
  return {
    isProofPending,
    needsPermission: others.length < occurrences.length,
    message: others.map(({ textoOcorrencia }) => (textoOcorrencia ? `${textoOcorrencia}.  ` : '')).join(''),
  };
}

/**
 * Accepts both an address from the bank and one being edited. It needs a stored address: without a
 * number, Number(undefined) would give NaN.
 */
const storedAs = (address: Pick<Review['address'], 'numeroSequencialEndereco' | 'timestampIdentificacaoRegistro'>) => ({
  numeroSequencialEnderecoCliente: Number(address.numeroSequencialEndereco),
  timestampEnderecoValidar: address.timestampIdentificacaoRegistro,
});

/** Each address with what the bank has said about its proof when it was registered. */
const listWithAnswers = async () =>
  (await getAddressList()).map((address) => ({ ...address, pendenciaComprovante: lacksProof(address) ? 'S' : 'N' }));

export async function sendAddress(navigation: Navigation, review: Review) {
  const request = toRequest(review);
  // Repeating an update writes the same data to the same address, but repeating a registration
  // could add a second one. That is why only the update is marked as repeatable, and the
  // registration gets the list to compare with.
  const done =
    review.step === Step.EDIT_ADDRESS
      ? await order({ repeatable: true, send: () => updateAddress({ ...request, ...storedAs(review.address) }) })
      : await order({
          title: titleOfNew(review),
          leave: () => navigation.push('RegistrationAddresses'),
          send: () => registerAddress(request),
          ...newAddressIn(listWithAnswers, review),
        });
  // Without a completed order the screen stays as it is, with the customer's entries.
  if (!done) return;
  // An entry from listWithAnswers has the pending flag but no occurrences, so it gives an empty
  // message and no need for permission.
  const { message, ...outcome } = readAnswer(done.answer);
  // Replaces the confirmation, so going back can't lead to a form that has already been sent.
  navigation.replace('AddressFeedback', { ...outcome, review });
  if (message) KovAlert.alert(message);
}

export async function askToCancel(navigation: Navigation) {
  const title = 'Deseja cancelar a atualização do endereço?';
  const agrees = await ask({ title, text: '', yes: 'CANCELAR', no: 'NÃO' });
  if (agrees) navigation.navigate('RegistrationAddresses');
}

export async function askToRemove(address: BankAddress) {
  const agrees = await ask({
    title: 'Confirma a exclusão do endereço?',
    text: 'Ao confirmar, o endereço será excluído e não poderá ser recuperado.',
    yes: 'CONFIRMAR',
    no: 'DESISTIR',
    critical: true,
  });
  if (!agrees) return;
  const done = await order({
    repeatable: true,
    send: () => removeAddress(storedAs(address)),
    lookUp: () => findDeleted(getAddressList, address),
  });
  // Appears only after a completed order, so declining the question or an unfinished deletion
  // shows no success message.
  if (done) showToast({ message: 'Endereço excluído' });
}
