import type { Navigation } from '@/core/navigation';
import { kit } from '@/core/ports';
import { choose } from '@/journeys/asking/choose';
import { run } from '@/journeys/task/run';
import { Step, toReview } from '../address';
import type { BankAddress } from '../operations';
import { hasSendDocumentPermission } from './operations';
import { isRefused, lacksProof } from './status';
import { askToRemove } from './steps';

export const NO_PERMISSION = 'Peça a quem representa a empresa que envie o comprovante.';

export const showRefusal = (navigation: Navigation, { numeroProtocoloEntregaImagem }: BankAddress) =>
  navigation.push('AddressRefusalNotesScreen', { protocolNumber: numeroProtocoloEntregaImagem });

/** Shows the actions that are possible for a company's address. */
export async function offerActions(navigation: Navigation, address: BankAddress) {
  async function sendProof() {
    const isAllowed = await run(() => hasSendDocumentPermission());
    if (isAllowed) navigation.navigate('CardInfos', toReview(address, Step.UPLOAD_RECEIPT));
    else if (isAllowed === false) kit().KovAlert.alert(NO_PERMISSION);
  }
  const refusal = { label: 'Ver o motivo da recusa', iconName: 'ui-information', value: () => showRefusal(navigation, address) };
  const action = await choose<() => unknown>({
    title: address.textoTipoEndereco,
    options: [
      ...(isRefused(address) ? [refusal] : []),
      ...(lacksProof(address) ? [{ label: 'Enviar comprovante', iconName: 'ui-upload', value: sendProof }] : []),
      {
        label: 'Editar',
        iconName: 'ui-edit',
        value: () => navigation.navigate('CepSearchScreen', toReview(address, Step.EDIT_ADDRESS)),
      },
      { label: 'Excluir', iconName: 'ui-delete', value: () => askToRemove(address) },
    ],
  });
  action?.();
}
