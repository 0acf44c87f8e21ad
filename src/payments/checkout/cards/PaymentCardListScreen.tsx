import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ActionLine } from '@/design-system/components/line/ActionLine';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useReais } from '@/journeys/amounts/amounts';
import { ask } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { describeSource } from '@/journeys/source';
import { alertError, run } from '@/journeys/task/run';
import { type CheckoutCard, cardSource, isSaved, stepFor } from './card';
import { type ChoiceProps, loadPaymentCards, selectCard } from './choice';
import { askCardCvv, forgetCardEncryptedCvv, getCardEncryptedCvv } from './codes';
import { CARD_STATE, deleteCard, startCardRevalidation } from './operations';

const notices: Record<string, string> = {
  [CARD_STATE.DESAFIO_SOLICITADO]: 'Falta validar',
  [CARD_STATE.TOKENIZADO]: 'Falta validar',
  [CARD_STATE.ERROR]: 'Cartão inválido',
  [CARD_STATE.DESCONHECIDO]: 'Cartão inválido',
};

/** The customer's saved cards. */
export default function PaymentCardListScreen(props: ChoiceProps) {
  const { navigation, route } = props;
  const { choice } = route.params;
  const query = useAnswer(loadPaymentCards);
  const reais = useReais();
  const [wantsToEdit, setEditing] = useState(false);
  const canEdit = query.data?.some(isSaved);
  const isEditing = canEdit && wantsToEdit;

  async function touch(card: CheckoutCard, accepted?: string): Promise<void> {
    const { numeroSequencialPlasticoUsuario } = card;
    const cvvCriptografado = accepted ?? ((isSaved(card) && (await getCardEncryptedCvv(card))) || '');
    const step = stepFor(card, cvvCriptografado !== '');
    if (step === 'select') return selectCard(card, props);
    if (step === 'refuse') return alertError('Cartão solicitado é inválido');
    if (step === 'ask for the code') {
      const code = await askCardCvv(card);
      return code ? touch(card, code) : undefined;
    }
    if (step === 'revalidate') {
      if (!(await run(() => startCardRevalidation({ numeroSequencialPlasticoUsuario, cvvCriptografado })))) return;
    }
    navigation.push('PaymentCardValidation', { choice, numeroSequencialPlasticoUsuario });
  }

  function line(card: CheckoutCard) {
    const { label, description, iconName } = describeSource(cardSource(card), reais);
    const shown = { label, description, errorMessage: notices[card.codigoEstadoPlastico], prefixIconProps: { name: iconName } };
    const key = card.id;
    if (!isEditing) return <NavigationLine key={key} {...shown} onPress={() => void touch(card)} />;
    const erase = { iconProps: { name: 'ui-delete' }, accessibilityLabel: 'Apagar', onPress: () => void askForDeletion(card) };
    return <ActionLine key={key} {...shown} suffixIconButtonProps={isSaved(card) ? erase : undefined} />;
  }

  const edit = { label: isEditing ? 'Concluir' : 'Editar', debounceTime: 0, onPress: () => setEditing(!isEditing) };
  return (
    <ScreenContainer header={<NavbarHeader title="Cartões" rightLinkNavigationProps={canEdit ? edit : undefined} />}>
      <Loaded
        query={query}
        isPart
        empty={{
          iconName: 'credit-card',
          title: 'Nenhum cartão salvo',
          text: 'Adicione um para usar nos seus pagamentos.',
        }}
      >
        {(cards) => <CardRows>{cards.map(line)}</CardRows>}
      </Loaded>
      <CardRows>
        <NavigationLine
          label="Adicionar cartão"
          prefixIconProps={{ name: 'add-2' }}
          onPress={() => navigation.push('PaymentCardForm', { choice })}
        />
      </CardRows>
    </ScreenContainer>
  );
}

async function askForDeletion(card: CheckoutCard) {
  const isSure = await ask({
    icon: 'bin',
    title: 'Deseja excluir?',
    text: 'Ao excluir um ou mais cartões você terá que recadastrá-lo para poder usar novamente em seus pagamentos',
    yes: 'EXCLUIR',
    no: 'CANCELAR',
    critical: true,
  });
  if (!isSure) return;
  await run(async () => {
    // The security code is deleted first. Otherwise it would remain if the request to delete the card got no answer.
    await forgetCardEncryptedCvv(card);
    await deleteCard({ numeroSequencialPlasticoUsuario: card.numeroSequencialPlasticoUsuario });
  });
}
