/*
 * Edits one set of invoice settings and writes it to the cards that `sharingInvoice` picks from
 * the route's list. One card supplies the starting values, the customer's changes are merged into
 * local state, and nothing is sent until the form is submitted. Submitting saves the cards first
 * and then opens the confirmation, which therefore comes after the new settings.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { nameCard } from '../store';
import {
  faceOf,
  isInsurable,
  openConfirmation,
  saveConfiguration,
  settingsOf,
  sharingInvoice,
  withSettings,
} from './configuration';
import { InvoiceSettingsFields } from './InvoiceSettingsFields';
import type { CardConfiguration, LimitRequestKey } from './operations';

const namesOf = (cards: CardConfiguration[]) => cards.map(faceOf).map(nameCard).join(', ');

/** The settings that all cards on the company's shared invoice have in common. */
export default function CompanyCardCommonSettings({
  navigation,
  route,
}: ScreenProps<{ params: LimitRequestKey & { cards: CardConfiguration[] } }>) {
  // What remains besides `cards` is the request's key, which both the saving and the confirmation
  // need.
  const { cards: all, ...request } = route.params.params;
  const cards = sharingInvoice(all);
  const insurable = cards.filter(isInsurable);
  // An insurable card goes first because the fields decide from this value whether to show the
  // insurance switch. It stays undefined without cards, which selects the message below.
  const [settings, setSettings] = useState(cards.length ? settingsOf(insurable[0] ?? cards[0]) : undefined);

  const nextScreenAndUpdateData = () =>
    run(async () => {
      // One failed save rejects the whole `Promise.all`, so the confirmation isn't opened. Without
      // cards there is nothing to map, so the undefined settings are never used.
      await Promise.all(cards.map((card) => saveConfiguration(withSettings(card, settings), request)));
      await openConfirmation(request, navigation);
    });

  return (
    <ScreenContainer header="Fatura da empresa" footer={<Button label="Continuar" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={nextScreenAndUpdateData}>
        {settings ? (
          <>
            <Paragraph>{`Vale para: ${namesOf(cards)}.`}</Paragraph>
            <InvoiceSettingsFields
              value={settings}
              insurancePrice={insurable[0]?.valorMensalSeguroCartao}
              onChange={(changes) => setSettings({ ...settings, ...changes })}
            />
            {insurable.length > 0 && insurable.length < cards.length && (
              <Note>{`O seguro vale só para: ${namesOf(insurable)}.`}</Note>
            )}
          </>
        ) : (
          <Message iconName="credit-card" title="Cada cartão tem a sua fatura" text="Não há nada para ajustar em conjunto." />
        )}
      </ScreenForm>
    </ScreenContainer>
  );
}
