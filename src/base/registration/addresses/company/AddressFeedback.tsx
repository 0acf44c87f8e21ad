/*
 * Tells a company's user how saving an address ended: either it is simply saved, or a proof is
 * still missing. In the second case the address number, the need for permission and the answer to
 * the permission request decide together whether the upload is offered first or only the list.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { type Review, Step } from '../address';
import { NO_PERMISSION } from './actions';
import { hasSendDocumentPermission } from './operations';

type Props = ScreenProps<{ isProofPending: boolean; needsPermission: boolean; review: Review }>;

export default function AddressFeedback({ navigation, route }: Props) {
  const { isProofPending, needsPermission, review } = route.params;
  // Asked only if needsPermission is set. Until the answer arrives, data is undefined, which shows
  // neither the refusal text nor the upload button.
  const permission = useAnswer(hasSendDocumentPermission, undefined, { enabled: needsPermission });
  const close = () => navigation.navigate('RegistrationAddresses');
  const list = { label: 'Ver endereços' };
  if (!isProofPending) return <ResultScreen title="Endereço salvo" next={list} onClose={close} />;

  // The bank doesn't tell the number of a new address, so its proof is sent from the list.
  const isNew = !review.address.numeroSequencialEndereco;
  const proof = {
    label: 'Enviar comprovante',
    // The review is passed on unchanged except for its step, which tells the next screen to ask
    // for the receipt.
    onPress: () => navigation.replace('CardInfos', { ...review, step: Step.UPLOAD_RECEIPT }),
  };
  return (
    <ResultScreen
      kind="notice"
      title="Falta um comprovante"
      text={
        permission.data === false
          ? NO_PERMISSION
          : `Salvamos o endereço. Para confirmá-lo, precisamos de uma conta recente no nome da empresa.${isNew ? ' Envie-a pela lista de endereços.' : ''}`
      }
      {...(!isNew && (!needsPermission || permission.data) ? { next: proof, other: list } : { next: list })}
      onClose={close}
    />
  );
}
