/*
 * Shows one card, picked by the route's reference out of the customer's list of cards. The card's
 * state decides what appears below the title: activation, statement and blocking each have their
 * own condition, so a state that the app doesn't know can show them all together. The parts get
 * the card as a prop and keep no copy of its state, so they follow whatever the list says.
 */
import { View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { AbroadScreen, LoadedAbroad } from '../frame/AbroadScreen';
import { runAbroad, tellDone } from '../frame/failures';
import { useIdCliente, useRotulos } from '../frame/store';
import { ActivateCard } from './ActivateCard';
import { type CardAccount, getCardAccounts, getSetCardStatus } from './operations';
import { CardStatement } from './statement/CardStatement';
import { isActivated, shownDigits } from './status';

/** A blocked card can't be used until it is unblocked here. */
function CardStatusSwitch({ card }: { card: CardAccount }) {
  // The state comes from the card on each render, so the switch can't drift away from what the
  // bank has answered.
  const { referenceId, situacao } = card;
  const rotulos = useRotulos();

  async function change(isBlocked: boolean) {
    // The bank gets one of two target states: true leads to "BLOQUEADO", false to "ATIVO". Sending
    // the target instead of a toggle also works from an unknown state.
    const changed = await runAbroad(() => getSetCardStatus({ referenceId, situacao: isBlocked ? 'BLOQUEADO' : 'ATIVO' }));
    // The switch shows the result by itself.
    if (changed && !isActivated(card)) tellDone(isBlocked ? rotulos.cartaoBloqueado : rotulos.cartaoAtivo);
  }

  // For an activated card the switch can show the state. For others there is no state to show
  // reliably, so both directions are offered as lines, and tellDone reports the result.
  return (
    <View style={{ paddingHorizontal: 16 }}>
      <CardRows>
        {isActivated(card) && (
          <Switch
            label={rotulos.bloquearCartao}
            description={rotulos.bloquearCartaoTexto}
            value={situacao === 'BLOQUEADO'}
            onValueChange={(isBlocked) => void change(isBlocked)}
          />
        )}
        {!isActivated(card) && (
          <NavigationLine chevron={false} label={rotulos.bloquearCartao} onPress={() => void change(true)} />
        )}
        {!isActivated(card) && (
          <NavigationLine chevron={false} label={rotulos.desbloquearCartao} onPress={() => void change(false)} />
        )}
      </CardRows>
    </View>
  );
}

/** One card with its purchases. It can be activated and blocked here. */
export default function CartaoExterior({ navigation, route: { params } }: ScreenProps<{ referenceId: string }>) {
  const rotulos = useRotulos();
  const cards = useAnswer(getCardAccounts, { customerId: useIdCliente() });
  // Stays undefined while the list loads, and also if no card in it has this reference.
  const card = cards.data?.find(({ referenceId }) => referenceId === params.referenceId);
  // A card that hasn't been activated has no digits to show, so the trimming removes the space
  // left after its name. Without a card the general title stands in. Below it, "PENDENTE" gets the
  // activation alone.
  return (
    <AbroadScreen title={card ? `${card.nomeProduto} ${shownDigits(card)}`.trim() : rotulos.cartoes} withoutHorizontalPadding>
      <LoadedAbroad query={{ ...cards, data: card }}>
        {(known) => (
          <>
            {!isActivated(known) && <ActivateCard card={known} />}
            {known.situacao !== 'PENDENTE' && (
              <>
                <CardStatement card={known} navigation={navigation} />
                <CardStatusSwitch card={known} />
              </>
            )}
          </>
        )}
      </LoadedAbroad>
    </AbroadScreen>
  );
}
