import { View } from 'react-native';
import { Switch } from '@/design-system/components/choice/Switch';
import { CardRows } from '@/journeys/pages/CardRows';
import { runAbroad } from '../frame/failures';
import { useRotulos } from '../frame/store';
import { type CardAccount, getSetCardStatus } from './operations';

/** A blocked card can't be used until it is unblocked here. */
export function CardStatusSwitch({ card: { referenceId, situacao } }: { card: CardAccount }) {
  const rotulos = useRotulos();

  async function change(isBlocked: boolean) {
    await runAbroad(() => getSetCardStatus({ referenceId, situacao: isBlocked ? 'BLOQUEADO' : 'ATIVO' }));
  }

  return (
    <View style={{ paddingHorizontal: 16 }}>
      <CardRows>
        <Switch
          label={rotulos.bloquearCartao}
          description={rotulos.bloquearCartaoTexto}
          value={situacao === 'BLOQUEADO'}
          onValueChange={(isBlocked) => void change(isBlocked)}
        />
      </CardRows>
    </View>
  );
}
