/*
 * Lists where a card can pay without its plastic: Google Pay, WhatsApp and the devices already
 * registered. The card is resolved from the route first, and the rest sits inside the card
 * password wrapper, which decides when its children appear. Pressing a device either opens its
 * details, which receive the device itself and the card's id, or explains a pending registration
 * on the spot.
 */
import { useEffect, useState } from 'react';
import { IS_IOS } from '@/core/device';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { KovRNGooglePay, shellHas } from '@/core/shell';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { tell } from '@/journeys/asking/ask';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CardRows } from '@/journeys/pages/CardRows';
import { WithCardPassword } from '../credential';
import { CardLine, hindranceOf } from '../pages';
import { type Card, type CardParams, WithCard } from '../store';
import { addToGooglePay, openWhatsAppWallet, useDevices } from './actions';
import { iconOf, isIn, statusOf } from './device';
import type { Device } from './operations';

/** The digital wallets that a card can be added to, and the devices that pay with it. */
export default ({ navigation, route }: ScreenProps<CardParams>) => (
  <ScreenContainer header="Carteiras digitais">
    <WithCard params={route.params}>
      {(card) => (
        <WithCardPassword card={card}>
          <CardRows>
            <CardLine card={card} />
          </CardRows>
          <Wallets card={card} />
          <SectionHeading>Dispositivos com Google Pay</SectionHeading>
          <Devices card={card} navigation={navigation} />
        </WithCardPassword>
      )}
    </WithCard>
  </ScreenContainer>
);

/**
 * The Google Pay line needs both a phone that can add cards and a card for which `hindranceOf`
 * finds nothing. The WhatsApp line has neither condition.
 */
function Wallets({ card }: { card: Card }) {
  // Shown until the phone reports that it doesn't support Google Pay. iPhones have none, and don't report that.
  const [canAddCardToGooglePay, setCanAdd] = useState(() => shellHas('KovRNGooglePay', 'addGooglePay'));
  // Runs once per mount. The state setter is the callback itself, so what the phone reports
  // replaces the first guess directly.
  useEffect(() => {
    if (!IS_IOS) KovRNGooglePay.canAddCard(setCanAdd);
  }, []);
  return (
    <CardRows title="Pagar sem o cartão">
      {canAddCardToGooglePay && !hindranceOf(card) && (
        <NavigationLine
          label="Adicionar ao Google Pay"
          description="Pague aproximando este celular"
          prefixIconProps={{ name: 'wallet' }}
          onPress={() => addToGooglePay(card)}
        />
      )}
      <NavigationLine
        label="Pagamentos no WhatsApp"
        description="Veja onde o cartão está cadastrado"
        prefixIconProps={{ name: 'plt-whatsapp' }}
        onPress={() => openWhatsAppWallet(card)}
      />
    </CardRows>
  );
}

function Devices({ card, navigation }: { card: Card; navigation: Navigation }) {
  // A pending device has no action of its own in the status table, so it gets an explanation
  // instead of the details page. All other states, an unknown code included, lead to the details,
  // where the device can at least be removed.
  function show(device: Device) {
    if (!isIn(device, 'PENDENT')) return navigation.navigate('GooglePayDetails', { cardId: card.id, device });
    tell({
      icon: iconOf(device),
      title: 'Cadastro pendente',
      text: statusOf(device).explanation,
    });
  }
  // Deleted devices never reach these rows, because `useDevices` filters them out. A card whose
  // devices are all deleted therefore counts as having none.
  return (
    <LoadedRows
      query={useDevices(card)}
      isPart
      empty={{
        iconName: 'mobile-phone-1',
        title: 'Nenhum dispositivo',
        text: 'Os celulares e relógios em que você adicionar este cartão aparecem aqui.',
      }}
    >
      {(device) => (
        <NavigationLine
          key={device.numeroSequencialToken}
          label={device.nomeDispositivo}
          description={statusOf(device).label}
          prefixIconProps={{ name: iconOf(device) }}
          onPress={() => show(device)}
        />
      )}
    </LoadedRows>
  );
}
