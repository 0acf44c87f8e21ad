import { useQuery } from '@tanstack/react-query';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { availability, CLOSED } from '../availability';
import { SALE } from '../codes';
import { ExchangePage } from '../ExchangePage';
import { sendFlow } from '../send/flow';
import { Recent } from './Recent';

/** Where money is sent abroad, and followed. */
export default function CentralVenda({ navigation }: { navigation: Navigation }) {
  const { data: isClosed } = useQuery(availability, queryClient);

  async function begin(isOwn: boolean) {
    // It may have closed since the screen was opened. The note then says so.
    const closed = await run(() => queryClient.fetchQuery(availability));
    if (closed === false) sendFlow.begin({ isOwn, dossier: {} }, navigation);
  }

  return (
    <ExchangePage heading="Enviar remessas">
      {isClosed && <Note>{CLOSED}</Note>}
      <CardRows>
        <NavigationLine
          chevron
          label="Para outra pessoa ou empresa"
          description="Família, estudos, compras e serviços"
          prefixIconProps={{ name: 'money-note' }}
          onPress={() => void begin(false)}
        />
        <NavigationLine
          chevron
          label="Para minha conta no exterior"
          description="Uma conta em seu nome, no Kov EUA ou em outro banco"
          prefixIconProps={{ name: 'kov-international' }}
          onPress={() => void begin(true)}
        />
      </CardRows>
      <Recent
        letter={SALE}
        title="Enviadas há pouco"
        empty={{ title: 'Você ainda não enviou remessas', text: 'Elas aparecem aqui, com o andamento de cada uma.' }}
        navigation={navigation}
      />
    </ExchangePage>
  );
}
