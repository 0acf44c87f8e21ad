import { useEffect } from 'react';
import { KovClipboard } from '@/core/files';
import { readSecret, takeSecret } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Details, fact } from '@/journeys/pages/Details';
import { Message } from '@/journeys/pages/Message';
import { CardFace } from '../pages';
import { type Card, type CardParams, formatCardNumberToView, numberOf, WithCard } from '../store';

interface Params extends CardParams {
  expires?: string;
  /** Of the card's code, which only the password brings. Without it nothing shows. */
  handle?: string;
}

function copyNumber(card: Card) {
  KovClipboard.setString(numberOf(card));
  showToast({ message: 'Número copiado' });
}

export default function DigitalCardViewScreen({ route: { params = {} } }: { route: { params?: Params } }) {
  const { expires, handle = '' } = params;
  useEffect(() => () => void takeSecret(handle), [handle]);
  const code = readSecret(handle);
  return (
    <ScreenContainer header={<NavbarHeader title="Cartão digital" />}>
      <WithCard params={params}>
        {(card) =>
          code ? (
            <>
              <CardFace card={card} number={formatCardNumberToView(numberOf(card))} />
              <Button label="Copiar número" kind="secondary" width="auto" onPress={() => copyNumber(card)} />
              <Details details={[...fact('Validade', expires), ...fact('Código de segurança', code)]} />
            </>
          ) : (
            <Message iconName="lock" title="Protegido por senha" text="Volte e abra o cartão digital de novo." />
          )
        }
      </WithCard>
    </ScreenContainer>
  );
}
