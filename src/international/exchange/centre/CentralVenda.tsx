/*
 * Offers the two ways of sending money abroad, to others or to the customer's own account, and
 * lists the latest transfers sent. Both lines lead through `begin`, which asks again whether the
 * exchange is open before it starts the sending flow.
 */
import type { ScreenProps } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { run } from '@/journeys/task/run';
import { ClosedNote, checkAvailability } from '../availability';
import { SALE } from '../codes';
import { ExchangePage } from '../ExchangePage';
import { sendFlow } from '../send/flow';
import { Recent } from './Recent';

/** Sending money abroad, and its progress. */
export default function CentralVenda({ navigation }: ScreenProps) {
  // `isOwn` is true for the customer's own account abroad. The flow begins with an empty dossier,
  // so nothing from an earlier transfer is carried over. If the check fails, the customer stays
  // here.
  async function begin(isOwn: boolean) {
    if (await run(checkAvailability)) sendFlow.begin({ isOwn, dossier: {} }, navigation);
  }

  return (
    <ExchangePage heading="Enviar remessas">
      <ClosedNote />
      <CardRows>
        <NavigationLine
          label="Para outra pessoa ou empresa"
          description="Família, estudos, compras e serviços"
          prefixIconProps={{ name: 'money-note' }}
          onPress={() => void begin(false)}
        />
        <NavigationLine
          label="Para minha conta no exterior"
          description="Uma conta em seu nome, no Kov EUA ou em outro banco"
          prefixIconProps={{ name: 'kov-international' }}
          onPress={() => void begin(true)}
        />
      </CardRows>
      <Recent
        letter={SALE}
        title="Últimas enviadas"
        empty={{ title: 'Você ainda não enviou remessas', text: 'Elas aparecem aqui, com o andamento de cada uma.' }}
        navigation={navigation}
      />
    </ExchangePage>
  );
}
