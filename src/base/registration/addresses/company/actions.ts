/*
 * Offers what a company's user can do with one stored address, and starts the chosen action. The
 * options depend on the status of the address: the refusal reasons need a refused proof with a
 * protocol number, and the upload needs a missing proof, while editing and deleting are offered
 * for every address.
 */
import type { Navigation } from '@/core/navigation';
import { choose } from '@/journeys/asking/choose';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { Step, toReview } from '../address';
import type { BankAddress } from '../operations';
import { hasSendDocumentPermission } from './operations';
import { isRefused, lacksProof } from './status';
import { askToRemove } from './steps';

export const NO_PERMISSION = 'Peça a quem representa a empresa que envie o comprovante.';

/** Shows why the bank has refused the address. Undefined if it hasn't, or if it can't say why. */
export function refusalOf(navigation: Navigation, address: BankAddress) {
  const { numeroProtocoloEntregaImagem: protocolNumber } = address;
  if (!isRefused(address) || !protocolNumber) return undefined;
  return () => navigation.push('AddressRefusalNotesScreen', { protocolNumber });
}

/** Shows the actions that are possible for a company's address. */
export async function offerActions(navigation: Navigation, address: BankAddress) {
  async function sendProof() {
    // There are three outcomes: true opens the upload, false explains who may send the proof, and
    // undefined, when there is no answer, does nothing more here.
    const isAllowed = await run(() => hasSendDocumentPermission());
    if (isAllowed) navigation.navigate('CardInfos', toReview(address, Step.UPLOAD_RECEIPT));
    else if (isAllowed === false) KovAlert.alert(NO_PERMISSION);
  }
  const showRefusal = refusalOf(navigation, address);
  // Each option's value is the function to run, so nothing starts before the choice is made.
  const action = await choose<() => unknown>({
    title: address.textoTipoEndereco,
    options: [
      ...(showRefusal ? [{ label: 'Ver o motivo da recusa', iconName: 'ui-information', value: showRefusal }] : []),
      ...(lacksProof(address) ? [{ label: 'Enviar comprovante', iconName: 'ui-upload', value: sendProof }] : []),
      {
        label: 'Editar',
        iconName: 'ui-edit',
        value: () => navigation.navigate('CepSearchScreen', toReview(address, Step.EDIT_ADDRESS)),
      },
      { label: 'Excluir', iconName: 'ui-delete', value: () => askToRemove(address) },
    ],
  });
  // Without a choice there is no function to call.
  action?.();
}
