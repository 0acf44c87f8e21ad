/*
 * Shows a key's history as a timeline. It loads nothing: the key and the finished rows come as
 * route parameters from the details screen.
 */
import type { ScreenProps } from '@/core/navigation';
import { Card } from '@/design-system/components/card/Card';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { Timeline } from '@/design-system/components/timeline/Timeline';
import { Message } from '@/journeys/pages/Message';
import { formatMaskKey } from '../kinds';
import type { KeyRecord } from '../operations';
import type { HistoryRow } from './history';

export default function DictKeyHistoric({ route: { params } }: ScreenProps<{ key: KeyRecord; historic: HistoryRow[] }>) {
  // Keeps the order of `defineHistoric`, newest first. `institution` and `complement` are only
  // filled for a state that is waiting, so other items show just title, icon and time.
  const items = params.historic.map(({ title, iconName, detail, institution, complement }) => ({
    label: title,
    iconName,
    content: institution,
    info: detail,
    paragraph: complement,
  }));
  return (
    <ScreenContainer header="Histórico da chave">
      <Title size="small">{formatMaskKey(params.key)}</Title>
      {items.length === 0 ? (
        <Message iconName="clock-later" title="Esta chave ainda não tem histórico" />
      ) : (
        <Card>
          <Timeline timelineItems={items} />
        </Card>
      )}
    </ScreenContainer>
  );
}
