/*
 * Shows two entries, one leading to the choice of language and one to the notifications, with the
 * number of unread ones as a badge.
 */
import type { ScreenProps } from '@/core/navigation';
import { type Entry, EntryList } from '@/journeys/entries';
import { AbroadScreen } from '../frame/AbroadScreen';
import { useRotulos } from '../frame/store';
import { useUnread } from '../notices/useNotices';

export default function Configuracoes({ navigation }: ScreenProps) {
  const { configuracoes, trocarIdioma, notificacoesNaoLidas } = useRotulos();
  // Without a number the badge stays undefined. A 0 becomes "0", because `?.` skips only null and
  // undefined.
  const unread = useUnread();
  const entries: Entry[] = [
    {
      id: 'IDIOMA',
      label: trocarIdioma,
      iconName: 'travel-globe',
      target: () => navigation.navigate('ListaSelecionarIdioma'),
    },
    {
      id: 'NOTIFICACOES',
      label: notificacoesNaoLidas,
      iconName: 'ui-notification',
      badge: unread?.toString(),
      target: () => navigation.navigate('CentralNotificacoes'),
    },
  ];
  return (
    <AbroadScreen title={configuracoes}>
      <EntryList entries={entries} navigation={navigation} />
    </AbroadScreen>
  );
}
