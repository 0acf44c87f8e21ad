/*
 * Blocks and unblocks a card. What it offers depends on isActivated: a switch that mirrors the
 * card's state, or two separate lines, one for each direction. Both ways end in the same request,
 * and the switch keeps no state of its own, so it moves only when a changed card comes in.
 */
import { View } from 'react-native';
import { Switch } from '@/design-system/components/choice/Switch';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { runAbroad, tellDone } from '../frame/failures';
import { useRotulos } from '../frame/store';
import { type CardAccount, getSetCardStatus } from './operations';
import { isActivated } from './status';

/** A blocked card can't be used until it is unblocked here. */
export function CardStatusSwitch({ card }: { card: CardAccount }) {
  const { referenceId, situacao } = card;
  const rotulos = useRotulos();

  // Takes the state that is wanted, not a toggle, so the two lines also work when the present
  // state is unknown.
  async function change(isBlocked: boolean) {
    // A failure ends in a falsy result, and then no success is announced.
    const changed = await runAbroad(() => getSetCardStatus({ referenceId, situacao: isBlocked ? 'BLOQUEADO' : 'ATIVO' }));
    // The switch shows the result by itself.
    if (changed && !isActivated(card)) tellDone(isBlocked ? rotulos.cartaoBloqueado : rotulos.cartaoAtivo);
  }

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
