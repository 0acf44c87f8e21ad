/*
 * Shows a digital card's number, expiry and code after the password was given on the way here. The
 * route carries only a handle for the code, which is read on each render and taken when the screen
 * goes away. If no code is found, the number stays hidden as well, and a message asks the customer
 * to open the card again.
 */
import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { readSecret, takeSecret } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Details, fact } from '@/journeys/pages/Details';
import { Message } from '@/journeys/pages/Message';
import { copyText } from '@/journeys/task/copyText';
import { CardFace } from '../pages';
import { type CardParams, formatCardNumberToView, numberOf, WithCard } from '../store';

interface Params extends CardParams {
  expires?: string;
  /** Handle of the card's code, which needs the password. Without it, the screen stays empty. */
  handle?: string;
}

export default function DigitalCardViewScreen({ route: { params } }: ScreenProps<Params>) {
  const { expires, handle = '' } = params;
  // Only the cleanup does anything: it runs when the screen closes or the handle changes, and
  // drops the value that takeSecret returns.
  useEffect(() => () => void takeSecret(handle), [handle]);
  // Read and not taken, because a later render needs the code again.
  const code = readSecret(handle);
  return (
    <ScreenContainer header="Cartão digital">
      <WithCard params={params}>
        {(card) =>
          code !== undefined ? (
            <>
              <CardFace card={card} number={formatCardNumberToView(numberOf(card))} />
              <Button label="Copiar número" kind="secondary" onPress={() => copyText(numberOf(card), 'Número copiado')} />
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
