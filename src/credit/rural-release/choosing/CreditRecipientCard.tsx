/*
 * Shows who receives a part of the credit, with photo, account and payment form. The card doesn't
 * wait for the photo, which has its own query and is added once that answers.
 */
import { useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Button } from '@/design-system/components/press/Button';
import { describeAccount } from '../accounts';
import { consultarFotoBeneficiarioCredito } from '../operations';
import type { CreditDestination } from '../records';

/** Each photo is loaded only once. Recipients without a photo are shown with their initials. */
function useBeneficiaryPhoto(numeroIdentificadorBeneficiarioCredito: string) {
  const { data } = useAnswer(consultarFotoBeneficiarioCredito, { numeroIdentificadorBeneficiarioCredito });
  // Undefined while loading or if no photo comes back; the card still renders then.
  return data?.imagemBeneficiario;
}

interface Props {
  destination: CreditDestination;
  /** Undefined if the recipient can't be changed. */
  onEdit?(): void;
}

/**
 * Callers switch editing off by leaving out onEdit, which removes the button instead of disabling
 * it.
 */
export function CreditRecipientCard({ destination, onEdit }: Props) {
  const photo = useBeneficiaryPhoto(destination.numeroIdentificadorBeneficiarioCredito);
  return (
    <Card>
      <Avatar
        source={photo ? { base64: photo } : undefined}
        label={destination.nomeBeneficiarioCredito}
        caption={describeAccount(destination)}
        description={destination.textoDescricaoFormaMovimentacao}
      />
      {onEdit && <Button label="Alterar quem recebe" kind="transparent" size="small" onPress={onEdit} />}
    </Card>
  );
}
