import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { nameCard } from '../store';
import { faceOf, openConfirmation, saveConfiguration, settingsOf, sharingInvoice } from './configuration';
import { InvoiceSettingsFields } from './InvoiceSettingsFields';
import type { CardConfiguration, LimitRequestKey } from './operations';

/** The settings that all cards on the company's shared invoice have in common. */
export default function CompanyCardCommonSettings({
  navigation,
  route,
}: ScreenProps<{ params: LimitRequestKey & { cards: CardConfiguration[] } }>) {
  const { cards: all, ...request } = route.params.params;
  const cards = sharingInvoice(all);
  const [settings, setSettings] = useState(cards.length ? settingsOf(cards[0]) : undefined);

  const nextScreenAndUpdateData = () =>
    run(async () => {
      await Promise.all(cards.map((card) => saveConfiguration({ ...card, ...settings }, request)));
      await openConfirmation(request, navigation);
    });

  return (
    <ScreenContainer
      header={<NavbarHeader title="Fatura da empresa" />}
      footer={<Button label="Continuar" width="auto" onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={nextScreenAndUpdateData}>
        {settings ? (
          <>
            <Paragraph>{`Vale para: ${cards.map(faceOf).map(nameCard).join(', ')}.`}</Paragraph>
            <InvoiceSettingsFields
              value={settings}
              insurancePrice={cards[0].valorMensalSeguroCartao}
              onChange={(changes) => setSettings({ ...settings, ...changes })}
            />
          </>
        ) : (
          <Message iconName="credit-card" title="Cada cartão tem a sua fatura" text="Não há nada para ajustar em conjunto." />
        )}
      </ScreenForm>
    </ScreenContainer>
  );
}
