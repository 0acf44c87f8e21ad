import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useRecords } from '@/journeys/lists/records';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { SCREEN_NAMES } from '../shared/tables';
import { idOfEntry, statementEntries } from './entries';
import { PixStatementRow } from './PixStatementRow';

/** The last three Pix in a card, and the way to all of them. It loads by itself. */
export function LatestEntries({ navigation }: { navigation: Navigation }) {
  const { records, error, reload } = useRecords(statementEntries, { latest: 3 });
  return (
    <Loaded query={{ data: records, error, refetch: reload }} shapes={1}>
      {(entries) =>
        entries.length === 0 ? (
          <Message iconName="fin-pix" title="Nenhum Pix ainda" text="O que você enviar ou receber aparece aqui." />
        ) : (
          <CardRows>
            {entries.map((entry) => (
              <PixStatementRow key={idOfEntry(entry)} transaction={entry} navigation={navigation} />
            ))}
            <NavigationLine
              chevron
              label="Ver extrato completo"
              onPress={() => navigation.navigate(SCREEN_NAMES.PIX_STATEMENT)}
            />
          </CardRows>
        )
      }
    </Loaded>
  );
}
