/*
 * Creates a virtual card under the card named in the route's parameters. That card is shown on
 * top, followed by the settings form or, if it is blocked, by an explanation. The form starts from
 * blank settings, and its result goes to createVirtualCard together with the parent card.
 */
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { CardLine } from '../pages';
import { type CardParams, isBlocked, useCard, WithCard } from '../store';
import { createVirtualCard } from './actions';
import { BlockedCard } from './BlockedCard';
import { expiryIn, SettingsForm } from './SettingsForm';

/**
 * The empty name fails the form's validation, and so does the limit of 0 added below, so the
 * customer must enter both. The expiry isn't part of this constant because it depends on the
 * current date: opened in March 2025, the form starts at 31.03.2026.
 */
const blank = { name: '', purchases: 0, abroad: 'N', recurs: 'N', baseDay: '' };

export default function VirtualCardCreation({ navigation, route }: ScreenProps<CardParams>) {
  // Needed for the footer, which lies outside WithCard. The button follows the same condition as
  // the form: no card or a blocked one means nothing to submit.
  const parent = useCard(route.params);
  return (
    <ScreenContainer
      header="Criar Lumeno-e"
      footer={parent && !isBlocked(parent) && <Button label="Criar cartão" onPressFormBehavior="submit" />}
    >
      <WithCard params={route.params}>
        {(card) => (
          <>
            <CardRows>
              <CardLine card={card} />
            </CardRows>
            {isBlocked(card) ? (
              <BlockedCard />
            ) : (
              <SettingsForm
                card={card}
                initial={{ ...blank, limit: 0, purchaseLimit: 0, expiry: expiryIn(12) }}
                onSubmit={(settings) => createVirtualCard(card, settings, navigation)}
              />
            )}
          </>
        )}
      </WithCard>
    </ScreenContainer>
  );
}
